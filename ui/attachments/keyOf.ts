import type { FileRecord } from '#/core/files/fileRecord';

/** Tells the files of a field apart. The end of an address does; in a browser the whole one holds the file. */
export const keyOf = ({ uri }: FileRecord) => uri.slice(-200);
