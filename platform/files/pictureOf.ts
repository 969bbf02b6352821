import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** A picture of what a view shows, as the data URL of a PNG. */
export const pictureOf = (view: View): Promise<string> => captureRef(view, { format: 'png', result: 'data-uri' });
