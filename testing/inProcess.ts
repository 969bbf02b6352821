import { type Backend, ConnectionBroken, type Request } from '#/sandbox/engine/backend';

type Part = string | { uri?: string; name: string; type?: string };
type Init = { method?: string; headers?: Record<string, string>; body?: string | FormData; signal?: AbortSignal };

function pairsOf(body: Init['body']): Request['pairs'] {
  if (body === undefined) return [];
  if (typeof body === 'string') {
    return body
      .split('&')
      .filter(Boolean)
      .map(pair => pair.split('=').map(decodeURIComponent) as [string, string]);
  }
  const parts = (body as unknown as { _parts: [string, Part][] })._parts;
  return parts.map(([name, value]) => [name, typeof value === 'string' ? value : sentFile(value)]);
}

// The phone's fetch sends nothing when a file lacks either.
function sentFile({ uri, name, type }: Exclude<Part, string>) {
  if (!uri || !type) throw new TypeError(`The file "${name}" has no address or no type`);
  return { name, type, size: 0 };
}

const givenUp = (signal?: AbortSignal) =>
  new Promise<never>((_, reject) => signal?.addEventListener('abort', () => reject(new Error('given up'))));

/** Answers `fetch` from a back end in the same process. */
export function fetchFrom(backend: Backend) {
  return (async (url: string, init: Init = {}) => {
    if (init.signal?.aborted) throw new Error('given up');
    const headers = Object.fromEntries(
      Object.entries(init.headers ?? {}).map(([name, value]) => [name.toLowerCase(), value]),
    );
    const request = {
      method: init.method ?? 'GET',
      url,
      origin: new URL(url).origin,
      headers,
      ...(headers['content-type'] === 'application/json'
        ? { pairs: [], json: String(init.body) }
        : { pairs: pairsOf(init.body) }),
    };
    const answering = backend.handle(request).catch(error => {
      if (error instanceof ConnectionBroken) throw new TypeError('Network request failed');
      unanswered.push(error.message);
      throw error;
    });
    const answer = await Promise.race([answering, givenUp(init.signal)]);
    return new Response(answer.body as string, {
      status: answer.status,
      headers: { 'content-type': answer.contentType },
    });
  }) as unknown as typeof fetch;
}

/** Operations that the app asked for and nobody answers; the harness fails the test with them. */
export const unanswered: string[] = [];
