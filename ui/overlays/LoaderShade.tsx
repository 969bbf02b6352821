import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { sinceLoading } from '#/core/store/whileLoading';

const SOON = 400; // milliseconds in which a form closes after its save, and the page below loads anew

let lastOpacity = 0;

/**
 * Comes a moment later: an answer that is there at once doesn't make the screen flicker. One that soon follows another
 * begins as dark as that one ended.
 */
export function LoaderShade() {
  const shown = useSharedValue(() => (sinceLoading() < SOON ? lastOpacity : 0));
  useEffect(() => {
    shown.set(withDelay(150, withTiming(1, { duration: 150 })));
    return () => {
      lastOpacity = shown.get();
    };
  }, [shown]);
  const look = useAnimatedStyle(() => ({ opacity: shown.get() }));
  return (
    <Animated.View style={[styles.shade, look]}>
      <ActivityIndicator size="large" color="#fff" />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  shade: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.5)' },
});
