/** A single value of the server as a field's text. What is missing, or is a list or a record, is the empty text. */
export const asText = (value: unknown) =>
  typeof value === 'string' || typeof value === 'boolean' || Number.isFinite(value) ? String(value) : '';

/** These fields of a record as texts: the values with which a form starts. */
export const textsOf = <Name extends string>(
  names: readonly Name[],
  record: { [Key in NoInfer<Name>]?: unknown } | null | undefined,
) => Object.fromEntries(names.map(name => [name, asText(record?.[name])])) as Record<Name, string>;

/** The number with which a typed or loaded value begins, grouping commas aside; nothing when there is none. */
export function numberIn(value: unknown) {
  const number = parseFloat(asText(value).replaceAll(',', ''));
  return Number.isFinite(number) ? number : undefined;
}

/** A typed or loaded value to calculate with: what is no number counts as 0. */
export const asNumber = (value: unknown) => numberIn(value) ?? 0;

/** The number with which a text begins, or 0. A comma ends it: "1,5" must not become 15 metres. */
export function leadingNumber(text = '') {
  const number = parseFloat(text);
  return Number.isFinite(number) ? number : 0;
}

/** A typed amount as it is sent: a point that nothing follows is no part of it. */
export const finished = (typed: string) => typed.replace(/\.$/, '');
