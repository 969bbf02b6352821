import { checkInternetConnection } from '#/core/api/network';
import { sendEach } from '#/core/api/sendEach';
import { alertUser } from '#/core/dialogs';
import { type FileRecord, getFileName, isStored, plainName } from '#/core/files/fileRecord';
import { log } from '#/core/log';
import { isKept, isStillKept, keepFile } from '#/platform/files/keptFiles';
import {
  createExecutionDocumentationMediaTable,
  type ExecutionMediaRow,
  getExecutionDocumentationMedia,
  insertImageIfNotExists,
  SyncState,
  updateExecutionMediaAfterUpload,
} from './mediaTable';

const PDF = 'application/pdf';
const endsInPdf = (path: string) => /\.pdf$/i.test(path);

// Keeping moves a file, while its field goes on naming the former place.
const movedTo = new Map<string, string>();

/** The path under which a file waits. A row holds nothing else of it, so the path of a PDF has to end like one. */
async function lastingPath({ uri, name, type }: FileRecord) {
  const isPdf = type === PDF;
  if (isKept(uri) && (!isPdf || endsInPdf(uri))) return uri;
  const keptName = plainName(isPdf && !endsInPdf(name) ? `${name}.pdf` : name);
  if (!movedTo.has(uri)) movedTo.set(uri, (await keepFile(uri, keptName)).uri);
  return movedTo.get(uri)!;
}

async function queue(file: FileRecord, row: Omit<ExecutionMediaRow, 'id' | 'mediaPath'>) {
  if (!row.installationId) return false;
  try {
    await createExecutionDocumentationMediaTable();
    const isNew = await insertImageIfNotExists({ ...row, mediaPath: await lastingPath(file) });
    if (!isNew) void alertUser('Duplicate Image', 'This image has already been uploaded.');
    return true;
  } catch {
    log('a file could not be queued');
    return false;
  }
}

/**
 * Queues the files that the server doesn't have, and gives those that are in the queue now. The user hears of the rest.
 */
export async function dbImageInsert(
  projectId: string,
  installationId: string,
  inverters: FileRecord[],
  modules: FileRecord[],
  others: FileRecord[],
) {
  const queued: FileRecord[] = [];
  const left: FileRecord[] = [];
  for (const [mediaType, files] of Object.entries({ inverters, modules, others })) {
    for (const file of files.filter(one => !isStored(one))) {
      const isQueued = await queue(file, { projectId, installationId, mediaType });
      (isQueued ? queued : left).push(file);
    }
  }
  if (left.length) {
    const why = installationId ? 'They could not be stored on this device.' : 'This project has no installation yet.';
    const names = left.map(({ name }) => name).join(', ');
    void alertUser('Files not saved', `These will not be uploaded: ${names}. ${why} Please save again.`);
  }
  return queued;
}

function nameIn(path: string) {
  try {
    return decodeURIComponent(getFileName(path));
  } catch {
    return getFileName(path); // a "%" that belongs to the name
  }
}

function requestOf({ projectId, installationId, mediaType, mediaPath: uri }: ExecutionMediaRow) {
  const named = endsInPdf(uri) ? { name: nameIn(uri), type: PDF } : { name: 'image.jpg', type: 'image/jpeg' };
  return {
    fields: { project_id: projectId, installation_id: installationId, image_type: mediaType },
    files: { file_attach_execution: { uri, size: 0, ...named } },
  };
}

async function markSent({ id }: ExecutionMediaRow) {
  await updateExecutionMediaAfterUpload(SyncState.accepted, id);
  await updateExecutionMediaAfterUpload(SyncState.finished, id);
}

async function uploadExecutionDocumentationMediaImagesToServer() {
  if (!(await checkInternetConnection())) return;
  await createExecutionDocumentationMediaTable();
  const rows = await getExecutionDocumentationMedia(SyncState.queued);
  const present = rows.filter(({ mediaPath }) => isStillKept(mediaPath));
  await sendEach('uploadImageForDocumentExecution', present, requestOf, { background: true, onAccepted: markSent });
}

let lastRun = Promise.resolve();
let oneIsWaiting = false;

/** Sends the queued files of every project, without a word. A run that is asked for during another follows it. */
export function UploadServer() {
  if (!oneIsWaiting) {
    oneIsWaiting = true;
    lastRun = lastRun.then(() => {
      oneIsWaiting = false;
      return uploadExecutionDocumentationMediaImagesToServer().catch(() => log('the queued files could not be sent'));
    });
  }
  return lastRun;
}
