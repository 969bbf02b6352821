/** A picked file, or one that is already on the server (its `uri` is then a web address). */
export type FileRecord = {
  uri: string;
  name: string;
  size: number;
  type: string;
  duration?: number;
  description?: string;
};

/** Files of an upload by field name; the empty text stands for no file, a list goes out file by file. */
export type FileMap = Record<string, FileRecord | '' | (FileRecord | '')[]>;

/** The last part of a path or an address. */
export const getFileName = (path?: string) => path?.split(/[/\\]/).pop() ?? '';

const groups: [group: string, extensions: string[]][] = [
  ['image', ['jpg', 'jpeg', 'png']],
  ['document', ['pdf', 'doc', 'docx', 'xls', 'xlsx', 'txt']],
  ['video', ['mp4', 'mov', 'avi', 'mkv', 'flv', 'wmv']],
];

const extensionOf = (name?: string) => getFileName(name).split('.').pop()?.toLowerCase() ?? '';

/** The type under which the server takes a file. They are its own words, such as "document/pdf". */
export function getMimeType(name?: string) {
  const extension = extensionOf(name);
  const group = groups.find(([, extensions]) => extensions.includes(extension));
  return group ? `${group[0]}/${extension}` : 'image/png';
}

export const isRemoteUrl = (text?: string) => /^https?:\/\/[^\s$.?#].\S*$/.test(text ?? '');

/** What an upload sends of a file: nothing when the server has it already. */
export const getFilePath = (file: FileRecord) => (isRemoteUrl(file.uri) ? '' : file);

/** The record of a file that is already on the server. */
export const fileOnServer = (url: string): FileRecord => ({
  uri: url,
  name: getFileName(url),
  size: 0,
  type: getMimeType(url),
});

/** A name that is safe on disk and in an address of the device: the last part of a path or address, without its query. */
export function plainName(path: string) {
  const last = getFileName(path.replace(/[?#].*$/s, ''));
  // oxlint-disable-next-line no-control-regex -- control characters are what we remove
  const clean = last.replace(/[\u0000-\u001f:*"<>|[\]]/g, '_').replace(/^\.+/, '');
  return clean || 'document';
}

const viewTypes: Record<string, string> = {
  pdf: 'application/pdf',
  doc: 'application/msword',
  docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  xls: 'application/vnd.ms-excel',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  txt: 'text/plain',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  mp4: 'video/mp4',
  mov: 'video/quicktime',
};

/** The type by which a device finds an app that can open a file. */
export const viewTypeOf = (name: string) => viewTypes[extensionOf(name)] ?? '*/*';
