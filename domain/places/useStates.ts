import type { ServerList } from '#/core/api/listOf';
import { SOMETHING_WENT_WRONG } from '#/core/api/tell';
import { type ServerRecord, useServerRecord } from '#/core/api/useServerRecord';
import { asText } from '#/core/values/conversions';
import { choicesFrom } from '#/ui/choices/choices';

/** A state of the country. Both texts are its name; some forms show the one, some the other. */
type StateItem = { id: string | number; statename: string; value: string };

export type PlaceList<Row> = { type: string; msg?: string; data?: Row[] };

/** A list that is taken from any answer. A refusal that brings none is a failure, not an empty list. */
export function choicesIn<Row extends { id: unknown }>(
  from: ServerRecord<{ type: string; msg?: string; data?: ServerList<Row> }>,
  text: keyof Row,
) {
  const { reply } = from;
  const choices = choicesFrom(reply?.data, 'id', text);
  if (!reply || reply.type === 'ok' || choices.length) return { choices, from };
  return { choices, from: { ...from, reply: undefined, problem: asText(reply.msg) || SOMETHING_WENT_WRONG } };
}

export type StateOptions = {
  /** Which of its two names a state shows. */
  text?: 'value' | 'statename';
  /** The filler that the request carries. */
  random?: string;
};

/** The states in the server's order, as `choices` and `from` of a `ChoiceField`. */
export function useStates({ text = 'value', random = 'xyz' }: StateOptions = {}, when = true) {
  return choicesIn(
    useServerRecord<PlaceList<StateItem>>('states', { random }, { okWhen: 'any', neverEdited: true, when }),
    text,
  );
}
