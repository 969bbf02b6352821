import type { FileRecord } from '#/core/files/fileRecord';

export const isPicture = ({ type }: FileRecord) => type?.startsWith('image') ?? false;
export const isVideo = ({ type }: FileRecord) => type?.startsWith('video') ?? false;

/** Tells the files of a field apart. The end of an address does; in a browser the whole one holds the file. */
export const keyOf = ({ uri }: FileRecord) => uri.slice(-200);
