import type { Download } from './documents';

// In a browser a document lives as long as the page, and opening it hands it to the browser's downloads.

// Its address ends like a path, in the document's name, for those who read the name from there.
const keep = (content: Blob, name: string) => `${URL.createObjectURL(content)}#/${name}`;

export const writeDocument = async (name: string, bytes: Uint8Array) => keep(new Blob([new Uint8Array(bytes)]), name);

export async function downloadDocument(url: string, name: string, { signal, isWanted }: Download) {
  const response = await fetch(url, { signal });
  if (!response.ok) throw new Error(`the document answered ${response.status}`);
  const content = await response.blob();
  if (!isWanted(new Uint8Array(await content.slice(0, 2048).arrayBuffer())))
    throw new Error('something else came in place of the document');
  return keep(content, name);
}

export async function viewDocument(uri: string, _type: string) {
  const link = document.createElement('a');
  link.href = uri;
  link.download = uri.split('/').pop() || 'document';
  link.click();
}
