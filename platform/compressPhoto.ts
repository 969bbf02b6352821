import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { shrink } from './shrink';

/** A copy of a photo that has at most so many bytes, or undefined when there is none. */
export async function compressPhoto(uri: string, type: string, most: number) {
  const format = type === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG;
  const photo = await ImageManipulator.manipulate(uri).renderAsync();
  return shrink(most, async scale => {
    const drawn = scale === 1 ? photo : await ImageManipulator.manipulate(photo).resize({ width: Math.round(photo.width * scale) }).renderAsync();
    const saved = await drawn.saveAsync({ compress: 0.8, format });
    return { uri: saved.uri, size: new File(saved.uri).size };
  });
}
