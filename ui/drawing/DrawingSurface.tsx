import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedProps, useSharedValue } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { colors } from '#/ui/theme/colors';
import type { Drawing, Stroke } from './useDrawing';

type Look = { color: string; width: number };
type Props = Partial<Look> & { drawing: Drawing; label: string };

const LONGEST_PIECE = 3000; // letters of a path: what can be drawn anew for every move of the finger
const AnimatedPath = Animated.createAnimatedComponent(Path);
const round = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** White paper to draw on with a finger. */
export function DrawingSurface({ drawing, color = '#000000', width = 5, label }: Props) {
  const { line, pen } = usePen((path, continues) => drawing.add(path, { color, width }, continues), drawing.strokes);
  return (
    <GestureDetector gesture={pen}>
      <View style={styles.paper} accessibilityLabel={label} accessible>
        <View ref={drawing.surface} collapsable={false} style={[styles.sheet, styles.white]} pointerEvents="none">
          <Svg width="100%" height="100%">
            {drawing.strokes.map((stroke, index) => (
              <StrokePath key={index} {...stroke} />
            ))}
          </Svg>
        </View>
        <View style={styles.sheet} pointerEvents="none">
          <Svg width="100%" height="100%">
            <MovingPath path={line.before} color={color} width={width} />
            <MovingPath path={line.now} color={color} width={width} />
          </Svg>
        </View>
      </View>
    </GestureDetector>
  );
}

function StrokePath({ pieces, color, width }: Stroke) {
  return pieces.map((piece, index) => <Path key={index} d={piece} stroke={color} strokeWidth={width} {...round} />);
}

function MovingPath({ path, color, width }: Look & { path: SharedValue<string> }) {
  const moving = useAnimatedProps(() => ({ d: path.get() || 'M0 0' }));
  return <AnimatedPath animatedProps={moving} stroke={color} strokeWidth={width} {...round} />;
}

/**
 * The stroke under the finger grows apart from React, on a sheet of its own, and is handed over in pieces.
 * A piece stays on that sheet until the drawing shows it.
 */
function usePen(handOver: (path: string, continues: boolean) => void, strokes: Stroke[]) {
  const now = useSharedValue('');
  const before = useSharedValue('');
  const curve = useSharedValue(''); // the part of `now` that no longer changes
  const last = useSharedValue({ x: 0, y: 0 });
  const pieces = useSharedValue(0);
  const isDown = useSharedValue(false);

  useEffect(() => {
    scheduleOnUI(() => {
      if (isDown.get()) return;
      now.set('');
      before.set('');
    });
  }, [strokes, isDown, now, before]);

  const pen = Gesture.Pan()
    .withTestId('drawing')
    .minDistance(0)
    .maxPointers(1)
    .onBegin(({ x, y }) => {
      isDown.set(true);
      pieces.set(0);
      last.set({ x, y });
      before.set('');
      curve.set(`M${x.toFixed(1)} ${y.toFixed(1)}`);
      now.set(`${curve.get()}l0.1 0`); // a tap leaves a dot
    })
    .onUpdate(({ x, y }) => {
      // From middle to middle between the points that the finger reports, which makes curves of the corners.
      const from = last.get();
      const middle = `${((from.x + x) / 2).toFixed(1)} ${((from.y + y) / 2).toFixed(1)}`;
      const grown = `${curve.get()}Q${from.x.toFixed(1)} ${from.y.toFixed(1)} ${middle}`;
      last.set({ x, y });
      if (grown.length > LONGEST_PIECE) {
        scheduleOnRN(handOver, grown, pieces.get() > 0);
        pieces.set(pieces.get() + 1);
        before.set(grown);
        curve.set(`M${middle}`);
      } else {
        curve.set(grown);
      }
      now.set(`${curve.get()}L${x.toFixed(1)} ${y.toFixed(1)}`);
    })
    .onFinalize(() => {
      if (!isDown.get()) return;
      isDown.set(false);
      scheduleOnRN(handOver, now.get(), pieces.get() > 0);
    });

  return { pen, line: { now, before } };
}

const styles = StyleSheet.create({
  paper: { flex: 1, overflow: 'hidden' },
  sheet: { ...StyleSheet.absoluteFill },
  white: { backgroundColor: colors.white },
});
