import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** The address of a PNG file of all that a view shows, photos and texts included. */
export const snapshotOf = (view: View): Promise<string> => captureRef(view, { format: 'png', quality: 0.9 });
