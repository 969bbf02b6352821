import type { Received } from '#/sandbox/engine/answers';
import type { openApp } from './openApp';

/** The files of a call, each as "field: name", in the order in which they went out. */
export const filesIn = ({ files }: Received) =>
  Object.entries(files).flatMap(([field, sent]) => sent.map(({ name }) => `${field}: ${name}`));

/**
 * Attaches a file to each label. Each is named after the field that should carry it, so that two mixed-up slots show.
 * Gives what `filesIn` should find.
 */
export async function fillSlots(app: Awaited<ReturnType<typeof openApp>>, labelsByFile: Record<string, string>) {
  for (const [file, label] of Object.entries(labelsByFile)) await app.attach(label, file);
  return Object.keys(labelsByFile).map(file => `${file.replace(/\.\w+$/, '')}: ${file}`);
}
