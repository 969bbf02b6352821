import { File } from 'expo-file-system';
import { ImageManipulator, type ImageRef, SaveFormat } from 'expo-image-manipulator';
import { shrink } from './shrink';

/** A copy of a photo that has at most so many bytes, or undefined when there is none. */
export async function compressPhoto(uri: string, type: string, most: number) {
  const format = type === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG;
  const photo = await draw(uri);
  try {
    return await shrink(most, async scale => {
      const drawn = scale === 1 ? photo : await draw(photo, Math.round(photo.width * scale));
      const saved = await drawn.saveAsync({ compress: 0.8, format });
      if (drawn !== photo) drawn.release();
      return { uri: saved.uri, size: new File(saved.uri).size };
    });
  } finally {
    photo.release();
  }
}

// An unpacked photo can take 200 MB, and stays in memory until it's released here, or some time later.
async function draw(source: string | ImageRef, width?: number) {
  const work = ImageManipulator.manipulate(source);
  if (width) work.resize({ width });
  const drawn = await work.renderAsync();
  work.release();
  return drawn;
}
