import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

// A page can't take a picture of itself: the library draws it anew.
export async function snapshotOf(view: View): Promise<string> {
  return captureRef(view, { format: 'png', result: 'data-uri' });
}
