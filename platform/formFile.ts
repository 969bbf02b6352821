import { File } from 'expo-file-system';
import { whereNow } from './keptFiles';

export type LocalFile = { uri: string; name: string; type: string };

/** Adds a file of the device to an upload. */
export async function appendFile(form: FormData, field: string, file: LocalFile) {
  // Expo's fetch sends anything that can give its bytes; the plain `uri` record of React Native it refuses.
  const part = { name: file.name, type: file.type, bytes: () => new File(whereNow(file.uri)).bytes() };
  form.append(field, part as unknown as Blob);
}

/** A text as it arrives when it travels beside files. */
export const textInForm = (text: string) => text;
