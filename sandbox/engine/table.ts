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
