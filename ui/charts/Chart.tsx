import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { groupDigits, rounded } from '#/core/values/amounts';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { fontSize } from '#/ui/theme/fontSize';
import { heightOf, labelStep, type Scale, scaleOf } from './scale';

export type ChartPoint = {
  label: string;
  y: number;
  /** What the marker and screen readers say, where that isn't the height at which the point is drawn. */
  value?: number;
};

export type ChartProps = {
  /** What the chart shows, for screen readers: "Monthly Generation". */
  name: string;
  points: ChartPoint[];
  /** The ends of the value axis. Without them it begins at zero and holds every value. */
  min?: number;
  max?: number;
  /** Follows a value: "kWh". */
  unit?: string;
  /** Stands under the labels: "Months". */
  caption?: string;
  height?: number;
  /** Labels every second, fourth … point. Without it as many as fit. */
  labelEvery?: number;
};

/** Where the points lie, for whoever draws them. */
type Plot = {
  width: number;
  height: number;
  column: number;
  scale: Scale;
  yOf: (value: number) => number;
  selected?: number;
};

const LETTER = 0.56; // of the letters' size: how wide a digit is
const SMALLEST = 9; // points: letters that can still be read
const TOP = 37; // points kept free for the value of the selected point

const written = (value: number) => groupDigits(String(rounded(value)));

/**
 * The frame of a chart: axes, labels, and the value of the point that is tapped or under a finger that slides across.
 */
export function Chart({
  name,
  points,
  min,
  max,
  unit = '',
  caption,
  height = 200,
  labelEvery,
  children,
}: ChartProps & { children: (plot: Plot) => ReactNode }) {
  const { width: windowWidth, fontScale } = useWindowDimensions();
  const [width, setWidth] = useState(windowWidth - 60);
  const [selected, setSelected] = useState<number>();

  const letters = fontSize.smallSize * Math.min(fontScale, 1.3);
  const widthOf = (text: string) => text.length * letters * LETTER;
  const scale = scaleOf(
    points.map(point => point.y),
    min,
    max,
  );
  const left = Math.max(...scale.ticks.map(tick => widthOf(written(tick)))) + 10;
  const plotWidth = Math.max(0, width - left - 10);
  const column = plotWidth / Math.max(1, points.length);
  const labelWidth = Math.max(1, ...points.map(({ label }) => widthOf(label)));
  const every = labelEvery ?? labelStep(labelWidth + 8, column);
  // Labels that must all show, such as twelve months on a narrow phone, shrink before they touch.
  const labelSize = Math.max(SMALLEST, letters * Math.min(1, (every * column - 3) / labelWidth));
  const plotHeight = height - TOP - letters * 1.8;
  const yOf = (value: number) => plotHeight * (1 - heightOf(scale, value));
  const middleOf = (index: number) => (index + 0.5) * column;

  const slide = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-8, 8])
    .failOffsetY([-12, 12])
    .onUpdate(({ x }) => setSelected(Math.min(points.length - 1, Math.max(0, Math.floor(x / column)))));

  const point = selected === undefined ? undefined : points[selected];
  const valueOf = ({ label, y, value = y }: ChartPoint) =>
    `${label ? `${label}: ` : ''}${written(value)}${unit && ` ${unit}`}`;

  return (
    <View accessibilityLabel={name} onLayout={event => setWidth(event.nativeEvent.layout.width)}>
      <View style={{ height, paddingTop: TOP }}>
        {scale.ticks.map(tick => (
          <View key={tick} pointerEvents="none" style={[styles.tick, { top: TOP + yOf(tick) - 10 }]}>
            <Text maxFontSizeMultiplier={1.3} style={[CommonStyles.small, styles.figure, { width: left - 6 }]}>
              {written(tick)}
            </Text>
            <View style={[styles.line, tick === 0 && styles.zero]} />
          </View>
        ))}
        <GestureDetector gesture={slide} touchAction="pan-y">
          <View style={{ marginLeft: left, width: plotWidth, height: plotHeight }}>
            {points.length ? (
              children({ width: plotWidth, height: plotHeight, column, scale, yOf, selected })
            ) : (
              <Text style={[CommonStyles.regular, styles.empty]}>Nothing to show yet</Text>
            )}
            <View style={styles.columns}>
              {points.map((each, index) => (
                <Pressable
                  key={index}
                  accessibilityRole="button"
                  accessibilityLabel={valueOf(each)}
                  onPress={() => setSelected(index)}
                  style={styles.column}
                />
              ))}
            </View>
          </View>
        </GestureDetector>
        {points.map(
          ({ label }, index) =>
            index % every === 0 && (
              <Text
                key={index}
                numberOfLines={1}
                allowFontScaling={false}
                style={[
                  CommonStyles.small,
                  styles.label,
                  { fontSize: labelSize, left: left + middleOf(index) - 40, top: TOP + plotHeight + 4 },
                ]}
              >
                {label}
              </Text>
            ),
        )}
        {point && (
          <Marker
            text={valueOf(point)}
            x={left + middleOf(selected!)}
            y={TOP + yOf(point.y)}
            room={width}
            widthOf={widthOf}
          />
        )}
      </View>
      {caption && <Text style={[CommonStyles.small, styles.caption]}>{caption}</Text>}
    </View>
  );
}

function Marker({
  text,
  x,
  y,
  room,
  widthOf,
}: {
  text: string;
  x: number;
  y: number;
  room: number;
  widthOf: (text: string) => number;
}) {
  const width = widthOf(text) + 24;
  const left = Math.min(Math.max(0, x - width / 2), room - width);
  return (
    <>
      <View pointerEvents="none" style={[styles.pointer, { left: x - 5, top: y - 14 }]} />
      <View pointerEvents="none" style={[styles.marker, { left, width, top: y - 37 }]}>
        <Text
          numberOfLines={1}
          maxFontSizeMultiplier={1.3}
          style={[CommonStyles.smallBold, styles.value]}
          accessibilityLiveRegion="polite"
        >
          {text}
        </Text>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  tick: { position: 'absolute', left: 0, right: 0, height: 20, flexDirection: 'row', alignItems: 'center', gap: 6 },
  figure: { textAlign: 'right', color: colors.textGray },
  line: { flex: 1, height: 1, backgroundColor: colors.inActiveBackground },
  zero: { backgroundColor: colors.upDownImgColor },
  columns: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
  column: { flex: 1 },
  label: { position: 'absolute', width: 80, textAlign: 'center', color: colors.textGray },
  caption: { textAlign: 'center', color: colors.textGray },
  empty: { marginTop: 40, textAlign: 'center', color: colors.textGray },
  marker: {
    position: 'absolute',
    height: 26,
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.textGray,
  },
  pointer: {
    position: 'absolute',
    width: 10,
    height: 10,
    backgroundColor: colors.textGray,
    transform: [{ rotate: '45deg' }],
  },
  value: { color: colors.white },
});
