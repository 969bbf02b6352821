import { holdsAnything } from '#/core/api/listOf';
import type { ServerRecord } from '#/core/api/useServerRecord';

export const NOT_FETCHED = 'Error in fetching data';

/**
 * The `result` of a record. A missing or empty one is a failed load: its blank form would be saved over what is stored.
 */
export function withResult<Result>(record: ServerRecord<{ result?: Result }>): ServerRecord<Result> {
  const reply = holdsAnything(record.reply?.result) ? record.reply?.result : undefined;
  return { ...record, reply, problem: record.problem ?? (record.reply && !reply ? NOT_FETCHED : undefined) };
}
