import type { ServerRecord } from '#/core/api/useServerRecord';

export const NOT_FETCHED = 'Error in fetching data';

/**
 * The `result` of a record. A reply without one is a failed load: its empty form would be saved over what is stored.
 */
export function withResult<Result>(record: ServerRecord<{ result?: Result }>): ServerRecord<Result> {
  const reply = record.reply?.result || undefined;
  return { ...record, reply, problem: record.problem ?? (record.reply && !reply ? NOT_FETCHED : undefined) };
}
