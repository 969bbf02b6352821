import type { Operation } from '#/core/api/endpoints';
import { holdsAnything, type ServerList } from '#/core/api/listOf';
import type { Answer, SendOptions } from '#/core/api/send';
import type { Fields } from '#/core/api/signing';
import { SOMETHING_WENT_WRONG } from '#/core/api/tell';
import { type ServerRecord, useServerRecord } from '#/core/api/useServerRecord';
import type { Loose } from '#/core/values/Loose';
import type { Choice } from '#/ui/choices/choices';

/** A record of such values. */
export type Facts<Name extends string> = Partial<Record<Name, Loose>>;

/** A record of lists to choose from. */
export type Lists<Name extends string> = Partial<Record<Name, ServerList<Choice>>>;

/** The `data` of a reply, when that is a record. */
export const payloadIn = <Payload>({ data }: Answer) =>
  typeof data === 'object' && data !== null && !Array.isArray(data) ? (data as Payload) : undefined;

type Options = Pick<SendOptions, 'okWhen'> & {
  isList?: boolean;
  neverEdited?: boolean;
  when?: boolean;
  follows?: unknown;
};

/** Loads the record under `data`. A reply without one has not loaded, so no form opens over it. */
export function usePayload<Payload>(operation: Operation, fields: Fields, options?: Options): ServerRecord<Payload> {
  const record = useServerRecord(operation, fields, { okWhen: 'data', ...options });
  // `isList` leaves nothing of a refusal that only says that the lists are empty.
  const isEmpty = options?.isList && record.reply && !holdsAnything(record.reply);
  const reply = isEmpty ? ({} as Payload) : record.reply && payloadIn<Payload>(record.reply);
  const isMissing = record.reply && !reply;
  const refusal = record.reply?.type !== 'ok' && record.reply?.msg;
  return { ...record, reply, problem: record.problem ?? (isMissing ? refusal || SOMETHING_WENT_WRONG : undefined) };
}

/** How the pages of the two lists are read. */
export const rowsInData = { okWhen: 'data', rowsOf: (reply: { data?: unknown }) => reply.data } as const;
