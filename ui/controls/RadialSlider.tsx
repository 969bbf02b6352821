import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Svg, { Circle, Path } from 'react-native-svg';
import { within } from '#/core/values/within';
import { useReadOnly } from '#/ui/form/ReadOnly';
import { colors } from '#/ui/theme/colors';

type Props = {
  /** What is set here, for screen readers. */
  label: string;
  value: number;
  max: number;
  /** Gets whole numbers from 0, and `max` itself at the end of the arc. */
  onChange: (value: number) => void;
  /** Stands below the arc. */
  children?: ReactNode;
};

const RADIUS = 96;
const EDGE = 24; // around the arc, for the thumb and the finger
const MIDDLE = RADIUS + EDGE;
const size = { width: 2 * MIDDLE, height: MIDDLE + EDGE };

type Point = { x: number; y: number };

// A finger that only meant to scroll the page changes nothing.
const isOnArc = ({ x, y }: Point) => Math.abs(Math.hypot(x - MIDDLE, y - MIDDLE) - RADIUS) <= 1.5 * EDGE;

const pointAt = (share: number) => ({
  x: MIDDLE - RADIUS * Math.cos(share * Math.PI),
  y: MIDDLE - RADIUS * Math.sin(share * Math.PI),
});

const arcTo = ({ x, y }: Point) => `M${EDGE} ${MIDDLE}A${RADIUS} ${RADIUS} 0 0 1 ${x} ${y}`;

/** A thumb on a half circle, from 0 at the left to `max` at the right. */
export function RadialSlider({ label, value, max, onChange, children }: Props) {
  const disabled = useReadOnly();
  const color = disabled ? colors.gray : colors.primary;
  const thumb = pointAt(max > 0 ? within(value / max, 0, 1) : 0);
  const set = (wanted: number) => onChange(wanted >= max ? max : within(Math.round(wanted), 0, max));
  function follow(finger: Point, from = finger) {
    if (isOnArc(from)) set((Math.atan2(Math.max(0, MIDDLE - finger.y), MIDDLE - finger.x) / Math.PI) * max);
  }

  // It starts sooner than the page begins to scroll, since the ends of the arc are dragged up and down.
  const drag = Gesture.Pan()
    .withTestId(label)
    .enabled(!disabled)
    .runOnJS(true)
    .minDistance(2)
    .onUpdate(({ x, y, translationX, translationY }) => follow({ x, y }, { x: x - translationX, y: y - translationY }));
  const tap = Gesture.Tap()
    .enabled(!disabled)
    .runOnJS(true)
    .onEnd(finger => follow(finger));

  return (
    <View style={styles.slider}>
      <GestureDetector gesture={Gesture.Race(drag, tap)}>
        <View
          accessible
          accessibilityRole="adjustable"
          accessibilityLabel={label}
          aria-valuetext={String(value)}
          accessibilityActions={disabled ? [] : [{ name: 'increment' }, { name: 'decrement' }]}
          onAccessibilityAction={({ nativeEvent }) => set(value + (nativeEvent.actionName === 'increment' ? 1 : -1))}
          style={size}
        >
          <Svg {...size} pointerEvents="none">
            <Path d={arcTo(pointAt(1))} stroke={colors.inActiveBackground} {...track} />
            <Path d={arcTo(thumb)} stroke={color} {...track} />
            <Circle cx={thumb.x} cy={thumb.y} r={14} fill={colors.white} stroke={color} strokeWidth={4} />
          </Svg>
        </View>
      </GestureDetector>
      {children}
    </View>
  );
}

const track = { fill: 'none', strokeWidth: 14, strokeLinecap: 'round' } as const;

const styles = StyleSheet.create({ slider: { alignItems: 'center', gap: 2 } });
