// What came in place of a file is told by how it begins: the server declares no type that could be relied on.

const textOf = (bytes: Uint8Array) => new TextDecoder().decode(bytes).trimStart();
const startOf = (bytes: Uint8Array) => textOf(bytes.subarray(0, 2048));

/** The JSON object that these bytes hold, if they do. */
export function jsonIn(bytes: Uint8Array): unknown {
  try {
    return startOf(bytes).startsWith('{') ? JSON.parse(textOf(bytes)) : undefined;
  } catch {
    return undefined;
  }
}

/** Whether these are the first bytes of a PDF. A warning of the server may stand before its mark. */
export const isPdf = (bytes: Uint8Array) => startOf(bytes).includes('%PDF-');

/** Whether these are the first bytes of a web page or of an answer in JSON. Some workbooks are a table in markup. */
export function isErrorPage(bytes: Uint8Array) {
  const start = startOf(bytes);
  if (!/^(<|\{\s*")/.test(start) || /%PDF-|<Workbook|schemas-microsoft-com|^<svg/.test(start)) return false;
  return !/<table/i.test(start) || /error|exception|warning/i.test(start);
}
