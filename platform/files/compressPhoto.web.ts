import { shrink } from './shrink';

export async function compressPhoto(uri: string, type: string, most: number) {
  const photo = new Image();
  photo.src = uri;
  await photo.decode();
  const canvas = document.createElement('canvas');
  return shrink(most, async scale => {
    canvas.width = Math.round(photo.naturalWidth * scale);
    canvas.height = Math.round(photo.naturalHeight * scale);
    canvas.getContext('2d')!.drawImage(photo, 0, 0, canvas.width, canvas.height);
    const format = type === 'image/png' ? type : 'image/jpeg';
    const content = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, format, 0.8));
    if (!content) throw new Error('the canvas could not be written');
    return { uri: URL.createObjectURL(content), size: content.size };
  });
}
