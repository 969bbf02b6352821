import { log } from '#/core/log';
import { dropKept, keptBefore } from '#/platform/files/keptFiles';
import { openDatabase } from './database';
import { ExecutionDocumentationMedia } from './tables';

const { TABLE_NAME, KEY_IS_SYNC } = ExecutionDocumentationMedia;
const MONTH = 30 * 24 * 60 * 60 * 1000;

/** Whether any row of the device's tables waits with a file. */
async function isStored(name: string) {
  const connection = await openDatabase();
  const tables = await connection.getAllAsync<{ name: string }>("SELECT name FROM sqlite_master WHERE type = 'table'");
  for (const table of tables) {
    const columns = await connection.getAllAsync<{ name: string }>('SELECT name FROM pragma_table_info(?)', table.name);
    const names = columns.map(column => `instr("${column.name}", ?)`).join(' OR ');
    // The rows of installation photos stay for ever; only those in state "0" still wait.
    const where = table.name === TABLE_NAME ? `(${names}) AND ${KEY_IS_SYNC} = '0'` : names;
    if (await connection.getFirstAsync(`SELECT 1 FROM "${table.name}" WHERE ${where}`, ...columns.map(() => name)))
      return true;
  }
  return false;
}

/**
 * Removes attached files of a month ago, or of another age, unless they still wait for their upload in one of the
 * tables.
 */
export async function dropOldAttachments(age = MONTH) {
  try {
    for (const folder of keptBefore(Date.now() - age)) if (!(await isStored(folder))) dropKept(folder);
  } catch {
    log('old attachments could not be tidied');
  }
}
