import { asText } from '#/core/values/conversions';

/** These fields of a record as texts, where the server also says "nothing" with 0 or false. */
export const filledTexts = <Name extends string>(
  names: readonly Name[],
  record: { [Key in NoInfer<Name>]?: unknown },
) => Object.fromEntries(names.map(name => [name, record[name] ? asText(record[name]) : ''])) as Record<Name, string>;
