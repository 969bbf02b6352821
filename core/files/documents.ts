import type { Operation } from '#/core/api/endpoints';
import { sendForFile } from '#/core/api/send';
import type { Fields } from '#/core/api/signing';
import { tell, type Wording } from '#/core/api/tell';
import { alertUser } from '#/core/dialogs';
import { log } from '#/core/log';
import { openWebPage } from '#/core/navigation/links';
import { push } from '#/core/navigation/navigation';
import { untilCancelled } from '#/core/store/whileLoading';
import { downloadDocument, viewDocument, writeDocument } from '#/platform/files/documents';
import { keepFile } from '#/platform/files/keptFiles';
import { isErrorPage, isPdf } from './contents';
import {
  encodedAddress,
  type FileRecord,
  isPicture,
  isRemoteUrl,
  isWithheld,
  type NamedFile,
  plainName,
  recordOf,
  viewTypeOf,
} from './fileRecord';

function cannotOpen() {
  log('a document could not be fetched, saved or opened');
  void alertUser('Error', 'Unable to open the document.');
}

async function handleSaveFile(bytes: Uint8Array, name: string) {
  const type = viewTypeOf(name);
  if (type === 'application/pdf' && !isPdf(bytes)) throw new Error('not a PDF');
  await viewDocument(await writeDocument(name, bytes), type);
}

/** Asks the server for a report, keeps it under that name and opens it; says why when there is none. */
export async function downloadReport(operation: Operation, fields: Fields, fileName: string, wording?: Wording) {
  const outcome = await sendForFile(operation, fields);
  if (tell(outcome, wording)) await handleSaveFile(outcome.reply, plainName(fileName)).catch(cannotOpen);
}

function download(url: string, name: string) {
  const mayBeMarkup = /\.(txt|html?|xml|kml|svg|json)$/i.test(name);
  const isWanted = (start: Uint8Array) => mayBeMarkup || !isErrorPage(start);
  return untilCancelled(signal => downloadDocument(encodedAddress(url), name, { signal, isWanted }));
}

/** Hands a file to another app. One of the server is fetched first, and kept under `fileName` or its own name. */
export async function openFile(file: NamedFile | null | undefined, fileName?: string) {
  if (file === '') return log('no document to open');
  const record = file ? recordOf(file) : undefined;
  if (!record || isWithheld(record.uri)) return cannotOpen();
  const name = plainName(fileName ?? record.name);
  try {
    await viewDocument(isRemoteUrl(record.uri) ? await download(record.uri, name) : record.uri, viewTypeOf(name));
  } catch {
    cannotOpen();
  }
}

/** Opens a file of the server outside the app, by its address. Unlike a page's, its "#" is part of the name. */
export const openFileOnWeb = (file: NamedFile | null | undefined, say?: Parameters<typeof openWebPage>[1]) =>
  openWebPage(encodedAddress(recordOf(file ?? '').uri), say);

/** Shows a picture in the gallery, with the other pictures `among` these files, and opens the rest as documents. */
export async function viewFile(file: NamedFile | null | undefined, among: (NamedFile | null | undefined)[] = []) {
  if (!file || !isPicture(file)) return openFile(file);
  const { uri } = recordOf(file);
  if (isWithheld(uri)) return cannotOpen();
  const pictures = among.flatMap(other => (other && isPicture(other) ? recordOf(other).uri : []));
  const imageList = pictures.includes(uri) ? pictures : [uri];
  push('ImageViewer', { imageList, index: imageList.indexOf(uri) });
}

/** A file as an upload can send it, for an operation that wants a stored one again; undefined when it can't be had. */
export async function copyToSend(file: FileRecord): Promise<FileRecord | undefined> {
  if (isWithheld(file.uri)) return;
  if (!isRemoteUrl(file.uri)) return { ...file, sent: false };
  const name = plainName(file.name);
  try {
    return { ...file, ...(await keepFile(await download(file.uri, name), name)) };
  } catch {
    log('a stored file could not be fetched');
  }
}
