import createIconSet from '@expo/vector-icons/createIconSet';
import { glyphs } from './glyphs';

/** Draws an icon of the list. Screens use `Icon`. */
export const IconSet = createIconSet<keyof typeof glyphs, 'icons'>(glyphs, 'icons', require('./icons.ttf'));
