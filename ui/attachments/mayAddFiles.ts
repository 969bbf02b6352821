import { alertUser } from '#/core/dialogs';
import { log } from '#/core/log';
import { mayPickFiles } from '#/platform/files/pickFiles';

/** Asks for the camera and the pictures before the picker opens. A refusal is explained to the user. */
export async function mayAddFiles() {
  try {
    const allowed = await mayPickFiles();
    if (!allowed) await alertUser('Permissions required', 'Please grant camera and storage permissions to add images.');
    return allowed;
  } catch {
    log('the permissions could not be asked for');
    return false;
  }
}
