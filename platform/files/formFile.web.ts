import type { LocalFile } from './formFile';

export async function appendFile(form: FormData, field: string, file: LocalFile) {
  const content = await (await fetch(file.uri)).blob();
  form.append(field, new Blob([content], { type: file.type }), file.name);
}

// The browser ends each line in this way when it sends the form.
export const textInForm = (text: string) => text.replace(/\r\n?|\n/g, '\r\n');
