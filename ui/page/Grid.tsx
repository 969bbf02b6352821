import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Tiles in rows, `columns` of them side by side. */
export function Grid({ columns, children }: { columns: number; children: ReactNode }) {
  const width = `${Math.floor(100 / columns)}%` as const; // a hair too wide, and the last tile of a row would wrap
  return (
    <View style={styles.grid}>
      {Children.map(children, child => (
        <View style={[styles.cell, { width }]}>{child}</View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 18 },
  cell: { paddingHorizontal: 4 },
});
