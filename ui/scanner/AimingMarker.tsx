import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { colors } from '#/ui/theme/colors';

const SIDE = 310;
const STROKE = 6;
const RADIUS = 20;
const SWEEP = SIDE / 2 - RADIUS;

const corners = [
  { top: 0, left: 0 },
  { top: 0, right: 0, transform: [{ rotate: '90deg' }] },
  { bottom: 0, right: 0, transform: [{ rotate: '180deg' }] },
  { bottom: 0, left: 0, transform: [{ rotate: '270deg' }] },
];

/** Four brackets that say where to hold the code, and a line that sweeps between them. */
export function AimingMarker() {
  const height = useSharedValue(-SWEEP);
  useEffect(() => {
    height.set(withRepeat(withTiming(SWEEP, { duration: 1000 }), -1, true));
  }, [height]);
  const sweeping = useAnimatedStyle(() => ({ transform: [{ translateY: height.get() }] }));

  return (
    <View style={styles.square}>
      {corners.map((corner, index) => (
        <View key={index} style={[styles.bracket, corner]} />
      ))}
      <Animated.View style={[styles.line, sweeping]} />
    </View>
  );
}

const styles = StyleSheet.create({
  square: { width: SIDE, height: SIDE, justifyContent: 'center' },
  bracket: {
    position: 'absolute',
    width: SIDE / 4,
    height: SIDE / 4,
    borderTopWidth: STROKE,
    borderLeftWidth: STROKE,
    borderTopLeftRadius: RADIUS,
    borderColor: colors.white,
  },
  line: { height: 2, marginHorizontal: RADIUS, backgroundColor: colors.colorRed },
});
