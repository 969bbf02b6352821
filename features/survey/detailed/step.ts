import type { Wording } from '#/core/api/tell';
import type { ScreenParams, Target } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import type { Rules } from '#/ui/form/useForm';

export type StepParams = ScreenParams['SiteSurveyStep1Customer'];

/** What the server holds of a step. */
export type StepRecord = Record<string, unknown>;

/** One of the four pages of a building's detailed survey. */
export type Step<Values extends object> = {
  number: '1' | '2' | '3' | '4';
  /** Without a record nothing was saved yet. */
  valuesOf: (record: StepRecord | undefined) => Values;
  /** The names of the save's fields in their order, with blanks between them. One without a value goes out empty. */
  order: string;
  /** The fields that don't go out as the form holds them. */
  encode: (values: Values) => Record<string, string>;
  rules?: Rules<Values>;
  /** A question that has to be answered first, as the toast names it. */
  unanswered?: (values: Values) => string | false;
  /** By each `image_type`, in the order of their upload: where the record has its files. */
  photoGroups?: Record<string, string>;
  wording: Wording;
  next: (params: StepParams) => Target;
};

export function saveRequest<Values extends object>(step: Step<Values>, params: StepParams, values: Values) {
  const fields: Record<string, unknown> = {
    ...values,
    ...step.encode(values),
    proj_id: params.projectId,
    building_id: params.buildingId,
    survey_step: step.number,
    action: 'ADD_PROJECT_SURVEY',
    submit: '1',
  };
  return Object.fromEntries(step.order.split(/\s+/).map(name => [name, asText(fields[name])]));
}

/** These fields of a record as texts; one that it lacks keeps its first value. */
export const loadedOver = <Values extends Record<string, string>>(first: Values, record: StepRecord | undefined) =>
  Object.fromEntries(Object.entries(first).map(([name, value]) => [name, asText(record?.[name] ?? value)])) as Values;

/** The server's "no", in each of its forms. */
export const isZero = (value: unknown) => value === 0 || value === '0' || value === '';

// A list travels in a record whose one key names it: loaded as an object, saved as JSON text.

export function rowsIn(record: unknown, wrapper: string): Record<string, unknown>[] {
  const rows = (record as Record<string, unknown> | null | undefined)?.[wrapper];
  return Array.isArray(rows) ? rows.filter(Boolean) : [];
}

export const rowsAsJson = (wrapper: string, keys: readonly string[], rows: object[]) =>
  rows.length ? JSON.stringify({ [wrapper]: rows }, [wrapper, ...keys]) : '';
