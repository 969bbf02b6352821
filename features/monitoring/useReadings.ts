import type { Operation } from '#/core/api/endpoints';
import type { Served } from '#/core/api/listOf';
import type { Fields } from '#/core/api/signing';
import { type ServerRecord, useServerRecord } from '#/core/api/useServerRecord';

/** What the loggers have measured. A refusal such as "No data found." is an empty reply; any other is a problem. */
export const useReadings = <Reply>(
  operation: Operation,
  fields: Fields,
  when = true,
): ServerRecord<Partial<Served<Reply>>> => useServerRecord<Reply>(operation, fields, { when, isList: true });
