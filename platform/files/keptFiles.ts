import { randomUUID } from 'expo-crypto';
import { Directory, File, Paths } from 'expo-file-system';
import { Platform } from 'react-native';

// Files that wait to be sent live in the app's documents. The pickers leave them in a cache, which the system clears.
const FOLDER = 'attachments';
const home = () => new Directory(Paths.document, FOLDER);

/** Moves a picked file to where it stays. It gets a folder of its own, so that no file replaces another of its name. */
export async function keepFile(uri: string, name: string) {
  const own = new Directory(home(), randomUUID());
  own.create({ intermediates: true });
  const kept = new File(own, name);
  await new File(uri).move(kept);
  return { uri: kept.uri, size: kept.size };
}

/**
 * Where a kept file is today.
 * On iOS an update of the app moves its folders, and a stored address names the former place.
 */
export function whereNow(uri: string) {
  const place = uri.indexOf(`/${FOLDER}/`);
  return Platform.OS === 'ios' && place > 0 ? Paths.document.uri.replace(/\/$/, '') + uri.slice(place) : uri;
}

/** Whether `keepFile` has given this address. */
export const isKept = (uri: string) => uri.startsWith('file://') && uri.includes(`/${FOLDER}/`);

/** Whether a kept file is still on the device. */
export const isStillKept = (uri: string) => uri.startsWith('file://') && new File(whereNow(uri)).exists;

/** The folders of the files that were kept before a day, by their names. */
export function keptBefore(day: number) {
  const folders = home().exists ? home().list() : [];
  return folders
    .filter(folder => folder instanceof Directory && (folder.info().modificationTime ?? day) < day)
    .map(({ name }) => name);
}

export const dropKept = (folder: string) => new Directory(home(), folder).delete();
