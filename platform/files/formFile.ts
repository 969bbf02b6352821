import { whereNow } from './keptFiles';

export type LocalFile = { uri: string; name: string; type: string };

/** Adds a file of the device to an upload. */
export async function appendFile(form: FormData, field: string, file: LocalFile) {
  // The phone reads the file itself while it sends.
  const part = { uri: whereNow(file.uri), name: file.name, type: file.type };
  form.append(field, part as unknown as Blob);
}

/** A text as it arrives when it travels beside files. */
export const textInForm = (text: string) => text;
