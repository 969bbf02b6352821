import type { FileMap } from '#/core/files/fileRecord';
import { setLoading, store } from '#/core/store/store';
import {
  apiMultipart,
  apiWithBinaryData,
  apiWithHeaders,
  apiWithHeadersWenu,
  type FormOptions,
  NO_INTERNET,
  RequestError,
} from './client';
import { API_ENDPOINTS, type Operation } from './endpoints';
import type { Served } from './listOf';
import { checkInternetConnection } from './network';
import type { Fields } from './signing';

/** What the server answers to every operation. Only an object with a `type` is an answer. */
export type Answer = { type: string; msg?: string; page_count?: number | string; [field: string]: unknown };

export type Ok<Reply> = { kind: 'ok'; reply: Reply };
export type Problem =
  | { kind: 'refused'; reply: Answer } // the server said no, and why
  | { kind: 'offline' }
  | { kind: 'failed' } // an error page, a broken connection, no answer in time
  | { kind: 'busy' }; // the same call is already on its way
export type Outcome<Reply> = Ok<Reply> | Problem;

export type SendOptions = FormOptions & {
  /** Which `type` counts as ok. A few operations answer "Ok"; 'result' also takes a refusal that brings one, 'any' every answer. */
  okWhen?: 'ok' | 'Ok' | 'result' | 'any';
  files?: FileMap;
  /** Runs without the loading overlay and beside other calls of its kind: for loading, not for saving. */
  background?: boolean;
};

const onTheirWay = new Set<string>();

function isAnswer(data: unknown): data is Answer {
  return typeof data === 'object' && data !== null && typeof (data as Answer).type === 'string';
}

function isOk(answer: Answer, okWhen: SendOptions['okWhen']) {
  if (okWhen === 'result') return answer.type === 'ok' || Boolean(answer.result);
  return okWhen === 'any' || answer.type === okWhen;
}

function post(operation: Operation, fields: Fields, { files, ...options }: FormOptions & { files?: FileMap }) {
  const path = API_ENDPOINTS[operation];
  if (files) return apiMultipart(path, fields, files);
  return (path.startsWith('/mobile/') ? apiWithHeadersWenu : apiWithHeaders)(path, fields, options);
}

/** Why a request of any kind gave no answer. */
export async function problemOf(error: unknown): Promise<Problem> {
  if (error instanceof RequestError) return { kind: error.message === NO_INTERNET ? 'offline' : 'failed' };
  return { kind: (await checkInternetConnection().catch(() => null)) === false ? 'offline' : 'failed' };
}

async function run<Reply>(
  key: string,
  background: boolean,
  ask: () => Promise<Outcome<Reply>>,
): Promise<Outcome<Reply>> {
  if (!background) {
    if (onTheirWay.has(key)) return { kind: 'busy' };
    onTheirWay.add(key);
    store.dispatch(setLoading(true));
  }
  try {
    return await ask();
  } catch (error) {
    return await problemOf(error);
  } finally {
    if (!background) {
      onTheirWay.delete(key);
      store.dispatch(setLoading(false));
    }
  }
}

/**
 * Asks the server for an operation. The outcome never throws; hand it to `tell`.
 * Fields go out in the order given, which the signature covers.
 */
export function send<Reply = Answer>(
  operation: Operation,
  fields: Fields,
  { okWhen = 'ok', background = false, ...how }: SendOptions = {},
): Promise<Outcome<Served<Reply>>> {
  return run<Served<Reply>>(`${operation} ${JSON.stringify(fields)}`, background, async () => {
    const { data } = await post(operation, fields, how);
    if (!isAnswer(data)) return { kind: 'failed' };
    if (!isOk(data, okWhen)) return { kind: 'refused', reply: data };
    return { kind: 'ok', reply: data as Served<Reply> };
  });
}

/** The refusal that came in place of a file, if it is one. */
export function refusalIn(bytes: Uint8Array): Answer | undefined {
  if (bytes[0] !== 0x7b) return; // "{"
  try {
    const data: unknown = JSON.parse(new TextDecoder().decode(bytes));
    return isAnswer(data) ? data : undefined;
  } catch {
    return;
  }
}

/** Asks for a file. A refusal that comes in place of the file is a refusal, not a file. */
export function sendForFile(operation: Operation, fields: Fields): Promise<Outcome<Uint8Array>> {
  return run(`${operation} ${JSON.stringify(fields)}`, false, async () => {
    const { data } = await apiWithBinaryData(API_ENDPOINTS[operation], fields);
    const refusal = refusalIn(data);
    return refusal ? { kind: 'refused', reply: refusal } : { kind: 'ok', reply: data };
  });
}
