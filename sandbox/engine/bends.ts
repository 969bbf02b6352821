type Json = Record<string, unknown>;

const isRecord = (value: unknown): value is Json => typeof value === 'object' && value !== null;

const mapFields = (record: Json, change: (value: unknown, name: string) => unknown) =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, change(value, name)]));

/** Puts something in place of every list that lies within that many others. */
const listsAs = (empty: null | '', depth: number) =>
  function bend(value: unknown, within = 0): unknown {
    if (Array.isArray(value)) return within === depth ? empty : value.map(row => bend(row, within + 1));
    return isRecord(value) ? mapFields(value, field => bend(field, within)) : value;
  };

// A row without an id is no row of a database.
function valuesAsNull(value: unknown, name?: string): unknown {
  if (Array.isArray(value)) return value.map(row => valuesAsNull(row));
  if (isRecord(value)) return mapFields(value, valuesAsNull);
  return name === 'id' ? value : null;
}

const ways = {
  'empty answers': () => ({}),
  'lists as null': listsAs(null, 0),
  'lists as ""': listsAs('', 0),
  'inner lists as null': listsAs(null, 1),
  'inner lists as ""': listsAs('', 1),
  'values as null': valuesAsNull,
};

/** A way in which a loosely typed server may spoil a good answer. */
export type Bend = keyof typeof ways;
export const bends = Object.keys(ways) as Bend[];

/** An answer bent that way; its `type` stays. */
export const bent = (answer: Json, bend: Bend): Json => ({ ...(ways[bend](answer) as Json), type: answer.type });
