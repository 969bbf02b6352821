import { processColor } from 'react-native';
import { colors } from './colors';

const linear = (part: number) => ((part & 255) / 255) ** 2.2;

/** White or black, whichever can be read on that colour. */
export function textOn(background: string) {
  const color = processColor(background);
  if (typeof color !== 'number') return colors.black;
  const brightness = 0.2126 * linear(color >> 16) + 0.7152 * linear(color >> 8) + 0.0722 * linear(color);
  return brightness < 0.25 ? colors.white : colors.black;
}
