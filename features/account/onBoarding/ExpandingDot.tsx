import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import Animated, { interpolate, interpolateColor, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

type Props = {
  /** How far the pages are scrolled, in points. */
  scrollX: SharedValue<number>;
  /** One dot for each. */
  data: unknown[];
  dotStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  inActiveDotOpacity?: number;
  inActiveDotColor?: string;
  expandingDotWidth?: number;
  activeDotColor?: string;
};

/** One dot for each page; the dot of a page grows as the page comes in. */
export function ExpandingDot({ data, containerStyle, ...dot }: Props) {
  return (
    <View style={[styles.row, containerStyle]} pointerEvents="none" aria-hidden>
      {data.map((_, index) => (
        <Dot key={index} index={index} {...dot} />
      ))}
    </View>
  );
}

function Dot({
  index,
  scrollX,
  dotStyle,
  inActiveDotOpacity = 0.5,
  inActiveDotColor = '#000',
  expandingDotWidth = 20,
  activeDotColor = '#000',
}: Omit<Props, 'data' | 'containerStyle'> & { index: number }) {
  const { width } = useWindowDimensions();
  const resting = Number(StyleSheet.flatten(dotStyle)?.width ?? 10);
  const look = useAnimatedStyle(() => {
    const places = [(index - 1) * width, index * width, (index + 1) * width];
    const at = Math.min(Math.max(scrollX.get(), places[0]!), places[2]!);
    return {
      width: interpolate(at, places, [resting, expandingDotWidth, resting]),
      opacity: interpolate(at, places, [inActiveDotOpacity, 1, inActiveDotOpacity]),
      backgroundColor: interpolateColor(at, places, [inActiveDotColor, activeDotColor, inActiveDotColor]),
    };
  });
  return <Animated.View style={[styles.dot, dotStyle, look]} />;
}

const styles = StyleSheet.create({
  row: { position: 'absolute', left: 24, bottom: 24, flexDirection: 'row', gap: 6 },
  dot: { height: 10, borderRadius: 5 },
});
