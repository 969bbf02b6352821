import { StyleSheet, View } from 'react-native';
import { MenuTouchableIcon } from '#/ui/controls/MenuTouchableIcon';
import { type TileId, tiles } from './tiles';

type Props = {
  ids: TileId[];
  /** How many tiles stand side by side. */
  columns: number;
  onPress: (id: TileId) => void;
};

export function TileGrid({ ids, columns, onPress }: Props) {
  const width = `${Math.floor(100 / columns)}%` as const; // a hair too wide, and the last tile of a row would wrap
  return (
    <View style={styles.grid}>
      {ids.map(id => (
        <View key={id} style={[styles.cell, { width }]}>
          <MenuTouchableIcon item={tiles[id]} onPress={() => onPress(id)} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 18 },
  cell: { paddingHorizontal: 4 },
});
