// In a browser a document lives as long as the page, and opening it hands it to the browser's downloads.

const names = new Map<string, string>();

function keep(content: Blob, name: string) {
  const uri = URL.createObjectURL(content);
  names.set(uri, name);
  return uri;
}

export const writeDocument = async (name: string, bytes: Uint8Array) => keep(new Blob([new Uint8Array(bytes)]), name);

export async function downloadDocument(url: string, name: string) {
  const response = await fetch(url);
  if (!response.ok) throw new Error(`the document answered ${response.status}`);
  return keep(await response.blob(), name);
}

export async function viewDocument(uri: string, _type: string) {
  const link = document.createElement('a');
  link.href = uri;
  link.download = names.get(uri) ?? 'document';
  link.click();
}
