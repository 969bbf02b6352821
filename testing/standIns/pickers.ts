import { getFileName, viewTypeOf } from '#/core/files/fileRecord';
import type { PickedFile } from '#/platform/files/pickFiles';

// The device's pickers in component tests: they hand over the files that the test has laid ready.
let ready: PickedFile[] | null = null;

/** A file by its name alone, or with what a test wants to say of it. */
export type Given = string | (Partial<PickedFile> & { name: string });

const named = (given: Given) => (typeof given === 'string' ? { name: given } : given);

function pickedFile(given: Given, index: number): PickedFile {
  const file = named(given);
  return { uri: `file:///cache/${index + 1}/${file.name}`, size: 100_000, type: viewTypeOf(file.name), ...file };
}

export const isMedia = (given: Given) => /^(image|video)/.test(viewTypeOf(named(given).name));

/** The next picker gives these files; without any the user goes back. */
export function layReady(...files: Given[]) {
  ready = files.length ? files.map(pickedFile) : null;
}

function take() {
  const files = ready;
  ready = null;
  return files;
}

let kept = 0;

export const pickFiles = {
  LONGEST_VIDEO: 30,
  mayPickFiles: jest.fn(async () => true),
  rescueCaptures: jest.fn(async () => false),
  takeWithCamera: jest.fn(async () => take()),
  pickFromGallery: jest.fn(async () => take()),
  pickDocument: jest.fn(async () => take()?.[0] ?? null),
};

export const keptFiles = {
  keepFile: jest.fn(async (uri: string, name: string) => ({
    uri: `file:///documents/attachments/${++kept}/${getFileName(name)}`,
  })),
  whereNow: (uri: string) => uri,
  isKept: (uri: string) => uri.startsWith('file:///documents/attachments/'),
  isStillKept: jest.fn((uri: string) => uri.startsWith('file://')),
  keptBefore: jest.fn((_day: number): string[] => []),
  dropKept: jest.fn(),
};
