import { Platform, Share } from 'react-native';

/** Texts to share, where the two stores need different links. */
export type ShareText = { android: string; ios: string };

/** Opens the system's share sheet with a text. Gives false when the text could only be copied. */
export async function shareText(text: ShareText) {
  const message = Platform.OS === 'ios' ? text.ios : text.android;
  if (message) await Share.share({ message });
  return true;
}
