type Upload = {
  headers: Record<string, string>;
  body: FormData;
  signal: AbortSignal;
  /** Called whenever some of it has gone out. */
  onMove: () => void;
};

/** Posts a form with files. Unlike `fetch` it says that it is getting on; phone and browser do it alike. */
export function upload(url: string, { headers, body, signal, onMove }: Upload) {
  return new Promise<{ status: number; text: string }>((resolve, reject) => {
    const fail = () => reject(new Error('The upload broke off'));
    if (signal.aborted) return fail();
    const request = new XMLHttpRequest();
    request.open('POST', url);
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    request.upload.onprogress = onMove;
    request.onload = () => resolve({ status: request.status, text: request.responseText });
    request.onerror = request.ontimeout = request.onabort = fail;
    signal.addEventListener('abort', () => request.abort());
    request.send(body);
  });
}
