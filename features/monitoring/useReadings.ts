import type { Operation } from '#/core/api/endpoints';
import type { Served } from '#/core/api/listOf';
import { saysNoRows } from '#/core/api/pages';
import type { Fields } from '#/core/api/signing';
import { type ServerRecord, useServerRecord } from '#/core/api/useServerRecord';

/** What the loggers have measured. A refusal such as "No data found." is an empty reply; any other is a problem. */
export function useReadings<Reply>(
  operation: Operation,
  fields: Fields,
  when = true,
): ServerRecord<Partial<Served<Reply>>> {
  const record = useServerRecord<Reply>(operation, fields, { when, refusalMeans: 'empty' });
  const [refusal] = record.refusals;
  if (refusal === undefined) return record;
  return saysNoRows({ msg: refusal })
    ? { ...record, reply: {}, refusals: [] }
    : { ...record, reply: undefined, problem: record.problem ?? refusal, refusals: [] };
}
