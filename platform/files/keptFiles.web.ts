// In a browser the address holds the file itself, so that it outlives the page.
// It ends like a path: in the file's name.

const asDataUrl = (content: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(content);
  });

let kept = 0;

export async function keepFile(uri: string, name: string) {
  const content = await (await fetch(uri)).blob();
  URL.revokeObjectURL(uri);
  return { uri: `${await asDataUrl(content)}#${Date.now()}-${++kept}/${name}`, size: content.size };
}

export const whereNow = (uri: string) => uri;
export const isKept = (uri: string) => uri.startsWith('data:');
export const isStillKept = isKept;

// Nothing to tidy up: a file goes with the last text that holds its address.
export const keptBefore = (_day: number): string[] => [];
export const dropKept = (_folder: string) => {};
