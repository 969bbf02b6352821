import type { Operation } from '#/core/api/endpoints';
import type { Served } from '#/core/api/listOf';
import type { Fields } from '#/core/api/signing';
import { type ServerRecord, useServerRecord } from '#/core/api/useServerRecord';

/** What the loggers have measured. A refusal says that they have nothing: it is an empty reply, and its words aren't shown. */
export function useReadings<Reply>(
  operation: Operation,
  fields: Fields,
  when = true,
): ServerRecord<Partial<Served<Reply>>> {
  const record = useServerRecord<Reply>(operation, fields, { when, refusalMeans: 'empty' });
  return record.refusals.length ? { ...record, reply: {}, refusals: [] } : record;
}
