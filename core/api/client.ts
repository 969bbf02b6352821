import { settings } from '#/core/config/settings';
import type { FileMap, FileRecord } from '#/core/files/fileRecord';
import { log } from '#/core/log';
import { getFromAsync, keys, readKey } from '#/core/storage/deviceKeys';
import { deviceFacts } from '#/platform/deviceFacts';
import { appendFile, textInForm } from '#/platform/formFile';
import { checkInternetConnection } from './network';
import { type Fields, signatureOf } from './signing';

/** A completed exchange: JSON comes parsed, any other text as it is. */
export type Reply<Data = unknown> = { status: number; data: Data };

/** Screens know this message and show "No internet connection." */
export const NO_INTERNET = 'No internet connection';

export class RequestError extends Error {
  constructor(
    message: string,
    readonly reply?: Reply,
  ) {
    super(message);
  }
}

// For requests that are fields alone. Files take as long as they take: on a roof that can be many minutes.
const FORM_TIMEOUT = 60_000;

export async function getTokenFromAsync() {
  return (await readKey(keys.token)) ?? '';
}

export const generateXHash = (record: Fields) => signatureOf(record, settings.SIGNING_KEY);

export async function generateHeaders(record: Fields, token?: string): Promise<Record<string, string>> {
  return {
    'X-hash': generateXHash(record),
    'X-public': token ?? (await getTokenFromAsync()),
    'X-device-id': '123456',
    'X-merchant-key': settings.MERCHANT_KEY,
    'Content-Type': 'application/x-www-form-urlencoded',
  };
}

/** The fields as name and value pairs, in order; a list gives one pair per entry. */
function pairsOf(record: Fields): [name: string, value: string][] {
  return Object.entries(record).flatMap(([name, value]): [string, string][] =>
    Array.isArray(value) ? value.map(entry => [`${name}[]`, entry]) : [[name, value]],
  );
}

// By hand: the library encoders write a blank as "+".
function formBody(record: Fields) {
  return pairsOf(record)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`)
    .join('&');
}

// A field that was cut after a fixed number of characters can end in half an emoji, which no encoder takes.
const HALF_CHARACTER = /[\uD800-\uDBFF](?![\uDC00-\uDFFF])|(?<![\uD800-\uDBFF])[\uDC00-\uDFFF]/g;

/** The fields as they arrive, which is what the signature must cover. A form has no way to say that a list is empty. */
function sendable(record: Fields, inForm = (text: string) => text): Fields {
  // The server sends some ids as numbers and some as null, whatever their type says here.
  const clean = (text: string) => inForm(String(text ?? '').replace(HALF_CHARACTER, '\uFFFD'));
  return Object.fromEntries(
    Object.entries(record)
      .filter(([, value]) => !Array.isArray(value) || value.length)
      .map(([name, value]) => [name, Array.isArray(value) ? value.map(clean) : clean(value)]),
  );
}

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

type Exchange = { method?: string; headers?: Record<string, string>; body?: string | FormData; signal?: AbortSignal };

async function exchange<Data>(path: string, url: string, init: Exchange, read: (response: Response) => Promise<Data>) {
  const response = await fetch(url, init);
  const reply: Reply<Data> = { status: response.status, data: await read(response) };
  const type = (reply.data as { type?: unknown } | null)?.type;
  log(`${path} ${reply.status}${typeof type === 'string' ? ` ${type}` : ''}`);
  if (!response.ok) throw new RequestError(`${path} answered ${reply.status}`, reply);
  return reply;
}

const asJson = async (response: Response) => parsed(await response.text());
const asBytes = async (response: Response) => new Uint8Array(await response.arrayBuffer());

export type FormOptions = {
  /** Goes out in place of the stored access token. */
  token?: string;
  /** Milliseconds to wait for the answer, where a minute is too long. */
  limit?: number;
};

async function postForm<Data>(
  url: string,
  path: string,
  fields: Fields,
  read: (response: Response) => Promise<Data>,
  { signal, token }: { signal?: AbortSignal; token?: string } = {},
) {
  const record = sendable(fields);
  const headers = await generateHeaders(record, token);
  return exchange(path, url + path, { method: 'POST', headers, body: formBody(record), signal }, read);
}

async function inTime<T>(limit: number, work: (signal: AbortSignal) => Promise<T>) {
  const giveUp = new AbortController();
  const timer = setTimeout(() => giveUp.abort(), limit);
  try {
    return await work(giveUp.signal);
  } finally {
    clearTimeout(timer);
  }
}

async function postFormInTime(
  url: string,
  path: string,
  fields: Fields,
  { token, limit = FORM_TIMEOUT }: FormOptions = {},
) {
  if ((await checkInternetConnection()) !== true) throw new RequestError(NO_INTERNET);
  return inTime(limit, signal => postForm(url, path, fields, asJson, { signal, token }));
}

export function apiWithHeaders(path: string, record: Fields, options?: FormOptions) {
  return postFormInTime(settings.BASE_URL, path, record, options);
}

/** The same for the sales back office's server, which serves the paths under "/mobile/". */
export function apiWithHeadersWenu(path: string, record: Fields, options?: FormOptions) {
  return postFormInTime(settings.WENU_BASE_URL, path, record, options);
}

/** Asks for a file: the reply's data are its bytes. */
export function apiWithBinaryData(path: string, record: Fields) {
  return postForm(settings.BASE_URL, path, record, asBytes);
}

export async function apiMultipart(path: string, fields: Fields, files: FileMap) {
  const record = sendable(fields, textInForm);
  const body = new FormData();
  for (const [name, value] of pairsOf(record)) body.append(name, value);
  for (const [name, entry] of Object.entries(files)) {
    for (const file of [entry].flat()) if (file) await appendFile(body, name, file);
  }
  // The HTTP layer writes the content type itself, with the boundary between the parts.
  const { 'Content-Type': _, ...headers } = await generateHeaders(record);
  return exchange(path, settings.BASE_URL + path, { method: 'POST', headers, body }, asJson);
}

/** Several files under one field name. */
export function apiMultipartMultiImage(path: string, record: Fields, name: string, files: (FileRecord | '')[]) {
  return apiMultipart(path, record, { [name]: files });
}

export function googleMapApi(ask: { origin: string; destination: string; waypoints: string; key: string }) {
  const query = `origin=${ask.origin}&destination=${ask.destination}&waypoints=${ask.waypoints}&key=${ask.key}`;
  return exchange('directions', settings.googleDirection + encodeURI(query), {}, asJson);
}

/** Asks a public service; `name` stands for its address in the log. */
export const getInTime = (name: string, url: string, limit: number) =>
  inTime(limit, signal => exchange(name, url, { signal }, asJson));

const LOOKUP_TIMEOUT = 5_000; // the start of the app waits for it

/** What the public store knows of an app. */
export function storeLookup(appId: string) {
  return getInTime('store look-up', `${settings.storeLookupUrl}bundleId=${encodeURIComponent(appId)}`, LOOKUP_TIMEOUT);
}

/** What a sign-in tells the server of the device, as JSON text. */
export async function getDeviceinfo() {
  const [facts, smsHash, androidToken] = [
    await deviceFacts(),
    await getFromAsync<string>(keys.appHash),
    await getFromAsync<string>(keys.androidFcmToken),
  ];
  return JSON.stringify({
    AppVersion: facts.version,
    Brand: facts.brand,
    Manufacturer: facts.manufacturer,
    Model: facts.model,
    SDK: facts.sdk,
    SerialNo: facts.serialNo,
    smsHash: smsHash ?? '',
    VersionCode: facts.systemVersion,
    android_token: androidToken,
  });
}
