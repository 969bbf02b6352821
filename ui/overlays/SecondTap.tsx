import { StyleSheet, View } from 'react-native';
import { useSecondTapExpected } from '#/core/store/secondTap';

/** Lies over everything for a moment, and takes the second of two quick taps. */
export function SecondTap() {
  return useSecondTapExpected() && <View collapsable={false} style={StyleSheet.absoluteFill} />;
}
