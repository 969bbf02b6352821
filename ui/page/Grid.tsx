import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLargeText } from '#/ui/theme/useLargeText';

/** Tiles in rows, `columns` of them side by side; with large letters three at most. */
export function Grid({ columns, children }: { columns: number; children: ReactNode }) {
  const inRow = useLargeText() ? Math.min(columns, 3) : columns;
  const width = `${Math.floor(100 / inRow)}%` as const; // a hair too wide, and the last tile of a row would wrap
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
  cell: { paddingHorizontal: 2 },
});
