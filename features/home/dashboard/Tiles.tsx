import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { open } from '#/core/navigation/navigation';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { type DashboardCounts, textAt } from './counts';
import { fillOf } from './fills';
import type { Opens, StatusCard, Tile } from './groups';

type Fill = readonly [string, string];
type Shown<Kind> = { tile: Kind; fill: Fill; counts: DashboardCounts };

/** The tiles of a group, two to a row. Each group shades from one colour to the next. */
export function Tiles({
  tiles,
  group,
  counts,
}: {
  tiles: (Tile | StatusCard)[];
  group: number;
  counts: DashboardCounts;
}) {
  return (
    <View style={styles.tiles}>
      {tiles.map((tile, index) => {
        const fill = fillOf(group, index, tiles.length);
        return (
          <View key={tile.label} style={[styles.cell, tile.wide && styles.wide]}>
            {'columns' in tile ? (
              <Card tile={tile} fill={fill} counts={counts} />
            ) : (
              <Figure tile={tile} fill={fill} counts={counts} />
            )}
          </View>
        );
      })}
    </View>
  );
}

type TapProps = {
  opens?: Opens;
  counts: DashboardCounts;
  label?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Takes taps when there is a list behind a number. */
function Tap({ opens, counts, label, style, children }: TapProps) {
  if (!opens) return <View style={style}>{children}</View>;
  return (
    <Pressable accessibilityRole="button" accessibilityLabel={label} onPress={() => open(opens(counts))} style={style}>
      {children}
    </Pressable>
  );
}

const Filled = ({ fill, style, children }: { fill: Fill; style: StyleProp<ViewStyle>; children: ReactNode }) => (
  <LinearGradient colors={fill} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={style}>
    {children}
  </LinearGradient>
);

/** Keeps its height without a text, so that nothing moves when the numbers arrive. */
const Line = ({ text, style }: { text: string; style: StyleProp<TextStyle> }) => (
  <Text style={[styles.middle, style]}>{text || '\u00a0'}</Text>
);

function Figure({ tile, fill, counts }: Shown<Tile>) {
  const { label, value, capacity, otherCapacity, missing = '0.0', spaced, flat, opens } = tile;
  const text = (place?: string) => (place ? textAt(counts, place, missing) : '');
  return (
    <Tap opens={opens} counts={counts} style={styles.fill}>
      <Filled fill={flat ? [fill[0], fill[0]] : fill} style={styles.figure}>
        <Line text={text(value)} style={[CommonStyles.extraLargeBold, styles.white]} />
        {spaced && <Line text="" style={CommonStyles.regular} />}
        <Line text={label} style={[CommonStyles.regular, styles.white]} />
        {capacity && <Line text={text(capacity) || text(otherCapacity)} style={[CommonStyles.regular, styles.white]} />}
      </Filled>
    </Tap>
  );
}

function Card({ tile: { label, total, missing = '0.0', columns, opens }, fill, counts }: Shown<StatusCard>) {
  const text = (place: string) => textAt(counts, place, missing);
  return (
    <View style={styles.fill}>
      <Filled fill={fill} style={styles.fill}>
        <Tap opens={opens} counts={counts} style={styles.title}>
          <Text style={[CommonStyles.titleBold, styles.white, styles.name, !total && styles.middle]}>{label}</Text>
          {total && (
            <Text style={[CommonStyles.titleBold, styles.white]}>{`${text(total[0])}(${text(total[1])})`}</Text>
          )}
        </Tap>
        <View style={styles.row}>
          {columns.map(column => (
            <Tap
              key={column.label}
              opens={column.opens}
              counts={counts}
              label={`${column.label}, ${text(column.values[0]!)}`}
              style={styles.column}
            >
              <Line text={column.label} style={[CommonStyles.medium, styles.white]} />
            </Tap>
          ))}
        </View>
      </Filled>
      <View style={styles.row}>
        {columns.map(column => (
          <View key={column.label} style={styles.values}>
            {column.values.map(place => (
              <Line key={place} text={text(place)} style={CommonStyles.regularBold} />
            ))}
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 2,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  cell: { flexGrow: 1, flexBasis: '40%' },
  wide: { flexBasis: '100%' },
  fill: { flexGrow: 1 },
  figure: { flexGrow: 1, justifyContent: 'center', gap: 2, minHeight: 76, paddingHorizontal: 8, paddingVertical: 12 },
  title: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingTop: 8,
    paddingHorizontal: 12,
  },
  name: { flexGrow: 1, flexShrink: 1 },
  row: { flexDirection: 'row' },
  column: { flex: 1, minHeight: 44, justifyContent: 'center' }, // in large type "Reschedule" needs all of it
  values: { flex: 1, gap: 4, paddingVertical: 12, paddingHorizontal: 2 },
  white: { color: colors.white },
  middle: { textAlign: 'center' },
});
