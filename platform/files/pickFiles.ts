import * as DocumentPicker from 'expo-document-picker';
import { File } from 'expo-file-system';
import * as ImagePicker from 'expo-image-picker';
import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { PermissionsAndroid, Platform } from 'react-native';
import { sheetHasClosed } from '#/platform/sheetHasClosed';

/** A file as the device hands it over. Its place is temporary. */
export type PickedFile = {
  uri: string;
  name?: string;
  /** In bytes; 0 when nobody knows. */
  size: number;
  type?: string;
  /** In seconds. */
  duration?: number;
};

export type Media = 'photo' | 'video';

const mediaTypes: Record<Media, ImagePicker.MediaType[]> = { photo: ['images'], video: ['videos'] };
export const LONGEST_VIDEO = 30;

/** Asks for the camera and the pictures, in one request. */
export async function mayPickFiles() {
  if (Platform.OS !== 'android') return (await ImagePicker.requestCameraPermissionsAsync()).granted;
  const { CAMERA, READ_MEDIA_IMAGES, READ_MEDIA_VISUAL_USER_SELECTED, READ_EXTERNAL_STORAGE, WRITE_EXTERNAL_STORAGE } =
    PermissionsAndroid.PERMISSIONS;
  const version = Number(Platform.Version);
  // From Android 14 on the user may allow some pictures only; before 13 reading and saving come together.
  const pictures =
    version >= 34
      ? [READ_MEDIA_IMAGES, READ_MEDIA_VISUAL_USER_SELECTED]
      : version === 33
        ? [READ_MEDIA_IMAGES]
        : [READ_EXTERNAL_STORAGE, WRITE_EXTERNAL_STORAGE];
  // With some pictures allowed, each request would open the system's question again.
  const [camera, ...allowed] = await Promise.all([CAMERA, ...pictures].map(name => PermissionsAndroid.check(name)));
  if (camera && version >= 34 && allowed.includes(true)) return true;
  const answers = await PermissionsAndroid.requestMultiple([CAMERA, ...pictures]);
  return answers[CAMERA] === 'granted' && pictures.some(permission => answers[permission] === 'granted');
}

function sizeOf(uri: string) {
  try {
    return new File(uri).size;
  } catch {
    return 0;
  }
}

const pickedAsset = (asset: ImagePicker.ImagePickerAsset): PickedFile => ({
  uri: asset.uri,
  name: asset.fileName ?? undefined,
  size: asset.fileSize || sizeOf(asset.uri),
  type: asset.mimeType ?? { image: 'image/jpeg', video: 'video/mp4' }[asset.type as 'image' | 'video'],
  duration: (asset.duration ?? 0) / 1000,
});

/** Takes a photo or records a video; the photo library gets a copy. Null when the user went back. */
export async function takeWithCamera(media: Media): Promise<PickedFile[] | null> {
  // The permission is for the copy; who refuses takes pictures all the same.
  if (Platform.OS === 'ios') await requestPermissionsAsync(true);
  const answer = await ImagePicker.launchCameraAsync({
    mediaTypes: mediaTypes[media],
    quality: 1,
    videoMaxDuration: LONGEST_VIDEO,
  });
  // The sheet behind the camera is still up, and may be closed as soon as this returns.
  const copies = answer.assets?.map(asset => Asset.create(asset.uri)) ?? [];
  await Promise.allSettled([sheetHasClosed(), ...copies]);
  return answer.canceled ? null : answer.assets.map(pickedAsset);
}

/**
 * Android may destroy the app's activity while the camera is open. What was taken then goes to the photo library,
 * from where it can be picked. Says whether there was any. When the whole process was killed, the picker knows of none.
 */
export async function rescueCaptures() {
  const answer = await ImagePicker.getPendingResultAsync();
  const captures = answer && 'assets' in answer ? (answer.assets ?? []).filter(asset => !asset.assetId) : [];
  for (const capture of captures) await Asset.create(capture.uri);
  return captures.length > 0;
}

/** Lets the user choose up to `most` photos or videos. Null when the user went back. */
export async function pickFromGallery(media: Media, most: number): Promise<PickedFile[] | null> {
  await sheetHasClosed();
  const answer = await ImagePicker.launchImageLibraryAsync({
    mediaTypes: mediaTypes[media],
    quality: 1,
    allowsMultipleSelection: most > 1,
    selectionLimit: most,
  });
  return answer.canceled ? null : answer.assets.map(pickedAsset);
}

/** Lets the user choose one document of these media types. Null when the user went back. */
export async function pickDocument(types: string[]): Promise<PickedFile | null> {
  await sheetHasClosed();
  const answer = await DocumentPicker.getDocumentAsync({ type: types });
  const document = answer.assets?.[0];
  return document
    ? { uri: document.uri, name: document.name, size: document.size || sizeOf(document.uri), type: document.mimeType }
    : null;
}
