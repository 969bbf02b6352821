import { type FileRecord, fileOnServer } from '#/core/files/fileRecord';

/** A file in a list that may hold anything: only its ending makes it a picture, and all others are documents. */
export function listedFile(url: string): FileRecord {
  const file = fileOnServer(url);
  return /\.(jpe?g|png|gif)$/i.test(file.name) ? file : { ...file, type: 'document/other' };
}
