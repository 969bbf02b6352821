import { clearTableIfExists, openDatabase } from '#/core/storage/database';
import { dropOldAttachments } from '#/core/storage/oldAttachments';
import { DatabaseConstants } from '#/core/storage/tables';

/** Removes work done without a network, with its photos. */
export async function clearOfflineWork() {
  const connection = await openDatabase().catch(() => undefined);
  if (!connection) return;
  for (const table of Object.values(DatabaseConstants)) await clearTableIfExists(connection, table);
  await dropOldAttachments(0);
}
