import { readFileSync } from 'node:fs';
import { extname, join } from 'node:path';
import type { Sample } from '../data/files';
import { pdf, workbook } from '../engine/answers';
import type { Service } from '../engine/backend';

const contentTypes: Record<string, string> = { '.jpg': 'image/jpeg', '.png': 'image/png' };

const samples: Record<Exclude<Sample, 'pdf' | 'xls'>, string> = {
  roof: 'roof.jpg',
  modules: 'modules.jpg',
  meter: 'meter.jpg',
  card: 'card.jpg',
  signature: 'signature-consumer.png',
  stamp: 'stamp.png',
};

function picture(name = '') {
  const contentType = contentTypes[extname(name)];
  if (contentType) return { status: 200, contentType, body: readFileSync(join(__dirname, 'pictures', name)) };
}

/** The pictures of the folder beside this file under /pages/pictures/, and what `sampleFile` names. */
export const pictures: Service = ({ pathname }) => {
  const [, folder, first, name = ''] = /^\/pages\/(pictures|samples)\/([^/]+)\/?(.*)/.exec(pathname) ?? [];
  if (folder === 'pictures') return picture(join(first!, name));
  if (first !== 'pdf' && first !== 'xls') return picture(samples[first as keyof typeof samples]);
  const title = decodeURIComponent(name);
  const { bytes, contentType } = first === 'pdf' ? pdf(title) : workbook([[title]]);
  return { status: 200, contentType, body: bytes };
};
