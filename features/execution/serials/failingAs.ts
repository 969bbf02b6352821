import { SOMETHING_WENT_WRONG } from '#/core/api/tell';
import type { ServerRecord } from '#/core/api/useServerRecord';

/** A record that says these words when its load has failed for no reason that is known. */
export const failingAs = <Reply>(text: string, record: ServerRecord<Reply>) =>
  record.problem === SOMETHING_WENT_WRONG ? { ...record, problem: text } : record;
