import { readFileSync } from 'node:fs';
import { extname, join } from 'node:path';
import { getFileName } from '#/core/files/fileRecord';
import type { Service } from '../engine/backend';

const contentTypes: Record<string, string> = { '.jpg': 'image/jpeg', '.png': 'image/png' };

/** The sample pictures of the folder beside this file, under /pages/pictures/. */
export const pictures: Service = url => {
  if (!url.pathname.startsWith('/pages/pictures/')) return;
  const name = getFileName(url.pathname);
  const contentType = contentTypes[extname(name)];
  if (contentType) return { status: 200, contentType, body: readFileSync(join(__dirname, 'pictures', name)) };
};
