import type { View } from 'react-native';

// A page can't take a picture of itself: the library draws it anew, and is too large to come with the start.
export async function snapshotOf(view: View): Promise<string> {
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { format: 'png', result: 'data-uri' });
}
