import type { Operation } from '#/core/api/endpoints';
import type { Fields } from '#/core/api/signing';
import type { Account } from './accounts';
import type { Db } from './table';

/** A file that the app sent; it can be fetched again at `url`. */
export type SentFile = { name: string; type: string; size: number; url: string; bytes?: Uint8Array };

export type Ask = {
  /** The fields as received. A list arrives as a list. */
  fields: Record<string, string>;
  list: (field: string) => string[];
  /** The files sent under a field name. */
  files: (field: string) => SentFile[];
  db: Db;
  /** Who is signed in with the request's token; nobody for a guest. */
  account: Account | undefined;
  /** Gives out a new access token. */
  issueToken: (account?: Account) => string;
  /** From now on the request's token stands for this account, or for a guest. */
  signIn: (account?: Account) => void;
  /** The address under which this server is reached, for links in an answer. */
  origin: string;
};

export type JsonAnswer = { type: string; msg?: string; [field: string]: unknown };
export type FileAnswer = { bytes: Uint8Array | string; contentType: string };
export type GivenAnswer = JsonAnswer | FileAnswer;

/** One feature's answers by operation. */
export type Answers = Partial<Record<Operation, (ask: Ask) => GivenAnswer | Promise<GivenAnswer>>>;

export const ok = (more: Record<string, unknown> = {}): JsonAnswer => ({ type: 'ok', msg: '', ...more });
export const refused = (msg: string): JsonAnswer => ({ type: 'error', msg });

/** The addresses of the files that came under these names. */
export const filesSent = ({ files }: Ask, names: string[]) =>
  Object.fromEntries(names.flatMap(name => files(name).map(({ url }) => [name, url])));

/** Rows as a list to choose from, where the server calls the name `text`. */
export const withText = (rows: readonly { id: unknown; name: string }[]) =>
  rows.map(({ id, name }) => ({ id, text: name }));

/** Texts as a list to choose from, with ids from 1. */
export const numbered = (...texts: string[]) => texts.map((text, index) => ({ id: index + 1, text }));

/** Puts the server's name before the addresses of its own pages and pictures. Every answer goes through this. */
export const withOrigin = <Value>(value: Value, origin: string): Value =>
  JSON.parse(JSON.stringify(value), (_, entry) =>
    typeof entry === 'string' && entry.startsWith('/pages/') ? origin + entry : entry,
  );

/** A page of a list, with what an answer says about it: spread it into `ok`. */
export function page<Row>(rows: Row[], number: string | undefined, size = 10) {
  const from = (Math.max(1, Number(number) || 1) - 1) * size;
  return { result: rows.slice(from, from + size), page_count: Math.max(1, Math.ceil(rows.length / size)) };
}

/** A small report that every viewer opens. */
export function pdf(title: string): FileAnswer {
  const text = title.replace(/[()\\]/g, '').replace(/[^\x20-\x7e]/g, '?');
  const drawn = `BT /F1 18 Tf 60 760 Td (${text}) Tj ET`;
  const parts = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${drawn.length} >>\nstream\n${drawn}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ];
  let body = '%PDF-1.4\n';
  const places = parts.map((part, index) => {
    const at = body.length;
    body += `${index + 1} 0 obj\n${part}\nendobj\n`;
    return `${String(at).padStart(10, '0')} 00000 n \n`;
  });
  const table = `xref\n0 ${parts.length + 1}\n0000000000 65535 f \n${places.join('')}`;
  body += `${table}trailer\n<< /Size ${parts.length + 1} /Root 1 0 R >>\nstartxref\n${body.length}\n%%EOF`;
  return { bytes: body, contentType: 'application/pdf' };
}

/** A small Excel report of these rows, the headings first, in the XML form that is kept as ".xls". */
export function workbook(rows: (string | number | null | undefined)[][]): FileAnswer {
  const cell = (value: (typeof rows)[0][0]) => {
    const text = String(value ?? '').replace(/[&<>]/g, sign => `&#${sign.charCodeAt(0)};`);
    return `<Cell><Data ss:Type="${typeof value === 'number' ? 'Number' : 'String'}">${text}</Data></Cell>`;
  };
  const table = rows.map(row => `<Row>${row.map(cell).join('')}</Row>`).join('\n');
  const names = 'urn:schemas-microsoft-com:office:spreadsheet';
  const bytes = `<?xml version="1.0" encoding="UTF-8"?>
<Workbook xmlns="${names}" xmlns:ss="${names}">
<Worksheet ss:Name="Report"><Table>${table}</Table></Worksheet>
</Workbook>`;
  return { bytes, contentType: 'application/vnd.ms-excel' };
}

export type Received = { operation: Operation; fields: Fields; files: Record<string, SentFile[]> };
