import { useWindowDimensions } from 'react-native';

/** How many tiles fit between the margins so that their longest word, in points at normal size, doesn't break. */
export function useTilesInRow(margins: number, longestWord: number) {
  const { width, fontScale } = useWindowDimensions();
  return Math.floor((width - margins) / (longestWord * fontScale));
}
