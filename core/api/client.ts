import { settings } from '#/core/config/settings';
import { type FileMap, isStored } from '#/core/files/fileRecord';
import { log } from '#/core/log';
import { getFromAsync, keys, readKey } from '#/core/storage/deviceKeys';
import { deviceFacts } from '#/platform/deviceFacts';
import { appendFile, textInForm } from '#/platform/files/formFile';
import { upload } from '#/platform/files/upload';
import { checkInternetConnection } from './network';
import { type Fields, signatureOf } from './signing';

/** A completed exchange: JSON comes parsed, any other text as it is. */
type Reply<Data = unknown> = { status: number; data: Data };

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
const HALF_CHARACTER = /[\uD800-\uDFFF]/gu;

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

/** Notes a reply in the log; one with an error status is a failure. */
function checked<Data>(name: string, reply: Reply<Data>) {
  const type = (reply.data as { type?: unknown } | null)?.type;
  log(`${name} ${reply.status}${typeof type === 'string' ? ` ${type}` : ''}`);
  if (reply.status < 200 || reply.status > 299) throw new RequestError(`${name} answered ${reply.status}`, reply);
  return reply;
}

const asJson = async (response: Response) => ({ status: response.status, data: parsed(await response.text()) });

/** The sales back office's server has the paths under "/mobile/". */
const addressOf = (path: string) => (path.startsWith('/mobile/') ? settings.WENU_BASE_URL : settings.BASE_URL) + path;

export type RequestOptions = {
  /** Goes out in place of the stored access token. */
  token?: string;
  /** Milliseconds in which nothing moves, after which the request is given up. */
  limit?: number;
  /** Ends the request. */
  signal?: AbortSignal;
};

/** Gives the work a signal that says when to give up. The time starts anew each time that the work has `moved`. */
async function inTime<T>(
  { limit, signal }: RequestOptions,
  work: (signal: AbortSignal, moved: () => void) => Promise<T>,
) {
  const own = new AbortController();
  const giveUp = () => own.abort();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const moved = () => {
    clearTimeout(timer);
    if (limit) timer = setTimeout(giveUp, limit);
  };
  if (signal?.aborted) giveUp();
  signal?.addEventListener('abort', giveUp);
  moved();
  try {
    return await work(own.signal, moved);
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', giveUp);
  }
}

async function postForm(path: string, fields: Fields, { signal, token }: RequestOptions) {
  const record = sendable(fields);
  const headers = await generateHeaders(record, token);
  return fetch(addressOf(path), { method: 'POST', headers, body: formBody(record), signal });
}

/** Posts fields alone, to the server that has the path. */
export async function apiWithHeaders(path: string, record: Fields, options: RequestOptions) {
  if ((await checkInternetConnection()) !== true) throw new RequestError(NO_INTERNET);
  return inTime({ ...options, limit: options.limit ?? FORM_TIMEOUT }, async signal =>
    checked(path, await asJson(await postForm(path, record, { ...options, signal }))),
  );
}

/** Asks for a file: the reply's data are its bytes. */
export async function apiWithBinaryData(path: string, record: Fields, options: RequestOptions) {
  const response = await postForm(path, record, options);
  return checked(path, { status: response.status, data: new Uint8Array(await response.arrayBuffer()) });
}

/** Posts fields with those of the files that the server doesn't have yet. */
export async function apiMultipart(path: string, fields: Fields, files: FileMap, options: RequestOptions) {
  const record = sendable(fields, textInForm);
  const body = new FormData();
  for (const [name, value] of pairsOf(record)) body.append(name, value);
  for (const [name, entry] of Object.entries(files)) {
    for (const file of [entry].flat()) if (file && !isStored(file)) await appendFile(body, name, file);
  }
  // The HTTP layer writes the content type itself, with the boundary between the parts.
  const { 'Content-Type': _, ...headers } = await generateHeaders(record, options.token);
  const { status, text } = await inTime(options, (signal, onMove) =>
    upload(addressOf(path), { headers, body, signal, onMove }),
  );
  return checked(path, { status, data: parsed(text) });
}

/** Asks a public service; `name` stands for its address in the log. */
export const getInTime = (name: string, url: string, limit: number, cancelled?: AbortSignal) =>
  inTime({ limit, signal: cancelled }, async signal => checked(name, await asJson(await fetch(url, { signal }))));

/** Posts JSON to a public service, without signature or token. */
export function postInTime(name: string, url: string, body: object, limit: number) {
  const request = { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(body) };
  return inTime({ limit }, async signal => checked(name, await asJson(await fetch(url, { ...request, signal }))));
}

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
