/** Gets the reader of codes ready. A phone has its own. */
export async function prepareCodeReader() {}
