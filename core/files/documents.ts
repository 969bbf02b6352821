import type { Operation } from '#/core/api/endpoints';
import { refusalIn, sendForFile } from '#/core/api/send';
import type { Fields } from '#/core/api/signing';
import { tell } from '#/core/api/tell';
import { alertUser } from '#/core/dialogs';
import { log } from '#/core/log';
import { type Dispatch, setLoading, store } from '#/core/store/store';
import { downloadDocument, viewDocument, writeDocument } from '#/platform/documents';
import { getFileName, plainName, viewTypeOf } from './fileRecord';

const cannotOpen = () => void alertUser('Error', 'Unable to open the document.');

// An error page that came in place of a report is no file to keep.
const isWhatItsNameSays = (bytes: Uint8Array, name: string) =>
  viewTypeOf(name) !== 'application/pdf' || new TextDecoder().decode(bytes.subarray(0, 1024)).includes('%PDF-');

/** Writes the bytes of a report into the documents folder and opens it. */
export async function handleSaveFile(bytes: Uint8Array, fileName: string) {
  const refusal = refusalIn(bytes);
  if (refusal) return void tell({ kind: 'refused', reply: refusal });
  const name = plainName(fileName);
  try {
    if (!isWhatItsNameSays(bytes, name)) throw new Error('not a PDF');
    await viewDocument(await writeDocument(name, bytes), viewTypeOf(name));
  } catch {
    log(`${name} could not be saved or opened`);
    cannotOpen();
  }
}

/** Asks the server for a report and opens it; says why when there is none. */
export async function downloadReport(operation: Operation, fields: Fields, fileName: string) {
  const outcome = await sendForFile(operation, fields);
  if (tell(outcome)) await handleSaveFile(outcome.reply, fileName);
}

// Android takes no address with a blank or a bracket. What is encoded already stays as it is.
const encoded = (url: string) => encodeURI(url).replace(/%25(?=[\da-f]{2})/gi, '%');

export async function downloadAndOpenFileA(
  url: string,
  dispatch: Dispatch,
  loading: typeof setLoading,
  fileName: string,
) {
  if (!url) return log('no address to download from');
  const name = plainName(fileName);
  try {
    const address = encoded(url);
    dispatch(loading(true));
    const uri = await downloadDocument(address, name).finally(() => dispatch(loading(false)));
    await viewDocument(uri, viewTypeOf(name));
  } catch {
    log(`${name} could not be downloaded or opened`);
    cannotOpen();
  }
}

export const downloadAndOpenFile = (url: string, dispatch: Dispatch, loading: typeof setLoading) =>
  downloadAndOpenFileA(url, dispatch, loading, getFileName(url));

/** Opens a file of the device, or fetches one from the server first. */
export async function openFile(path: string, dispatch: Dispatch, loading: typeof setLoading) {
  return openFileA(path, dispatch, loading, getFileName(path));
}

/** The same, with the name under which a fetched file is kept. */
export async function openFileA(path: string, dispatch: Dispatch, loading: typeof setLoading, fileName: string) {
  if (!path) return log('no document to open');
  if (/^https?:\/\//.test(path)) return downloadAndOpenFileA(path, dispatch, loading, fileName);
  await viewDocument(path, viewTypeOf(path)).catch(cannotOpen);
}

/** What screens call to open an attached document. */
export const openStoredFile = (path: string, fileName = getFileName(path)) =>
  openFileA(path, store.dispatch, setLoading, fileName);
