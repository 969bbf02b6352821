import initSqlJs, { type Database } from 'sql.js';

// Stands in for expo-sqlite in component tests: the same functions over a database in memory.

type Value = string | number | null | Uint8Array;

const sqlValue = (value: unknown) => (typeof value === 'boolean' ? Number(value) : ((value ?? null) as Value));

/** Values come one by one, in a list, or by their names. */
function bound(given: unknown[]) {
  const [first] = given;
  if (Array.isArray(first)) return first.map(sqlValue);
  if (given.length !== 1 || typeof first !== 'object' || first === null || first instanceof Uint8Array)
    return given.map(sqlValue);
  return Object.fromEntries(Object.entries(first).map(([name, value]) => [name, sqlValue(value)]));
}

class Connection {
  constructor(private database: Database) {}

  async execAsync(sql: string) {
    this.database.exec(sql);
  }

  async getAllAsync<Row>(sql: string, ...values: unknown[]) {
    const statement = this.database.prepare(sql, bound(values));
    const rows: Row[] = [];
    try {
      while (statement.step()) rows.push(statement.getAsObject() as Row);
    } finally {
      statement.free();
    }
    return rows;
  }

  async getFirstAsync<Row>(sql: string, ...values: unknown[]) {
    return (await this.getAllAsync<Row>(sql, ...values))[0] ?? null;
  }

  async runAsync(sql: string, ...values: unknown[]) {
    this.database.run(sql, bound(values));
    const changes = this.database.getRowsModified();
    return {
      changes,
      lastInsertRowId: Number(this.database.exec('select last_insert_rowid()')[0]?.values[0]?.[0] ?? 0),
    };
  }

  async withTransactionAsync(work: () => Promise<void>) {
    this.database.exec('begin');
    try {
      await work();
      this.database.exec('commit');
    } catch (error) {
      this.database.exec('rollback');
      throw error;
    }
  }

  async closeAsync() {}
}

const open = new Map<string, Promise<Connection>>();

export function openDatabaseAsync(name: string) {
  const known = open.get(name) ?? initSqlJs().then(sql => new Connection(new sql.Database()));
  open.set(name, known);
  return known;
}
