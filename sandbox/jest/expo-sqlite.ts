// Stands in for expo-sqlite in jest: the same async API over sql.js, in memory.
import initSqlJs, { type Database } from 'sql.js';

type Value = string | number | null | Uint8Array;
const open = new Map<string, Promise<Db>>();
const flat = (values: unknown[]) => {
  const given = values.length === 1 && typeof values[0] === 'object' && values[0] !== null && !(values[0] instanceof Uint8Array) ? values[0] : values;
  const clean = (v: unknown): Value => (typeof v === 'boolean' ? Number(v) : ((v ?? null) as Value));
  return Array.isArray(given) ? given.map(clean) : Object.fromEntries(Object.entries(given).map(([k, v]) => [k, clean(v)]));
};

class Db {
  constructor(private db: Database) {}
  async execAsync(sql: string) { this.db.exec(sql); }
  async getAllAsync<T>(sql: string, ...values: unknown[]) {
    const st = this.db.prepare(sql, flat(values));
    const rows: T[] = [];
    try { while (st.step()) rows.push(st.getAsObject() as T); } finally { st.free(); }
    return rows;
  }
  async getFirstAsync<T>(sql: string, ...values: unknown[]) { return (await this.getAllAsync<T>(sql, ...values))[0] ?? null; }
  async runAsync(sql: string, ...values: unknown[]) {
    this.db.run(sql, flat(values));
    const changes = this.db.getRowsModified();
    return { changes, lastInsertRowId: Number(this.db.exec('select last_insert_rowid()')[0]?.values[0]?.[0] ?? 0) };
  }
  async withTransactionAsync(work: () => Promise<void>) {
    this.db.exec('begin');
    try { await work(); this.db.exec('commit'); } catch (e) { this.db.exec('rollback'); throw e; }
  }
  async closeAsync() {}
}

export function openDatabaseAsync(name: string) {
  const known = open.get(name) ?? initSqlJs().then((sql) => new Db(new sql.Database()));
  open.set(name, known);
  return known;
}
export async function deleteDatabaseAsync(name: string) { open.delete(name); }
