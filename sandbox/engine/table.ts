/** The data of one running back end: each has its own, so tests don't meet. */
export type Db = Map<string, unknown[]>;

/**
 * A table of sample data. `of(db)` gives its rows, which answers read and change in place:
 *
 *   const remarks = table<Remark>('remarks', () => [{ id: 1, text: 'Gate key is with the neighbour.' }]);
 *   getRemarks: ({ db }) => ok({ result: remarks.of(db) }),
 */
export function table<Row extends object>(name: string, sample: () => Row[]) {
  return {
    of(db: Db): Row[] {
      if (!db.has(name)) db.set(name, sample());
      return db.get(name) as Row[];
    },
  };
}

/** The next free number under a field such as `id`. */
export const nextId = <Row extends object>(rows: Row[], field: keyof Row) =>
  rows.reduce((highest, row) => Math.max(highest, Number(row[field]) || 0), 0) + 1;

/** The row with an id, which a request names as text. */
export const byId = <Row extends { id: unknown }>(rows: readonly Row[], id: unknown) =>
  rows.find(row => String(row.id) === String(id));

/** The rows whose name holds a search text. */
export const byName = <Row extends { name: string }>(rows: readonly Row[], text = '') =>
  rows.filter(({ name }) => name.toLowerCase().includes(text.trim().toLowerCase()));

/** Takes a row out. False when there is none. */
export function remove<Row>(rows: Row[], row: Row | undefined) {
  const at = rows.indexOf(row as Row);
  if (at >= 0) rows.splice(at, 1);
  return at >= 0;
}
