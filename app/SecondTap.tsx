import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

const DOUBLE_TAP = 300; // milliseconds

/** Lies over a screen that has just opened, and takes the second of two quick taps, which was not meant for it. */
export function SecondTap({ screen }: { screen: string | undefined }) {
  const [settled, setSettled] = useState(screen);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(screen), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, [screen]);
  return settled !== screen && <View collapsable={false} style={StyleSheet.absoluteFill} />;
}
