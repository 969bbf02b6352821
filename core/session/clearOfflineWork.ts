import { clearTableIfExists, openDatabase } from '#/core/storage/database';
import { DatabaseConstants } from '#/core/storage/tables';

/** Empties the tables of work done without a network. */
export async function clearOfflineWork() {
  const connection = await openDatabase().catch(() => undefined);
  if (!connection) return;
  for (const table of Object.values(DatabaseConstants)) await clearTableIfExists(connection, table);
}
