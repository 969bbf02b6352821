import type { Answer } from './send';

/** What tells a row from the others, if anything does. */
export type KeyOf<Row> = (row: Row) => string | number | null | undefined;

/** One reply of a list. `at` is the `tick` at which it was asked for. */
export type Page<Row, Reply = Answer> = { reply: Reply; rows: Row[]; at: number; refused?: true };

/** A row that was changed on the phone, or without `changes` removed. */
export type Edit<Row> = { row: Row; changes?: Partial<Row>; at: number };

/** The rows of all pages as they are shown. */
export function rowsIn<Row>(pages: Page<Row, unknown>[], keyOf: KeyOf<Row>, edits: Edit<Row>[] = []): Row[] {
  const identity = (row: Row) => keyOf(row)?.toString() || row;
  const seen = new Set<unknown>();
  return pages.flatMap(page => {
    // A row added on the server pushes the last of each page into the next.
    let rows = page.rows.filter(row => !seen.has(identity(row)));
    rows.forEach(row => seen.add(identity(row)));

    for (const { row: edited, changes, at } of edits) {
      if (at < page.at) continue; // the server's page knows of it
      rows = rows.flatMap(row =>
        identity(row) !== identity(edited) ? [row] : changes ? [{ ...row, ...changes }] : [],
      );
    }
    return rows;
  });
}

/** Whether the server says "No Record found.", "Data not found" or the like, be it as a refusal or not. */
export const saysNoRows = ({ msg }: Answer) =>
  /^(no (more )?((record|result|data)s?|[\w-]+ found)|(record|result|data)s? not found)\W*$/i.test(String(msg).trim());
