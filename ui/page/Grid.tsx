import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTilesInRow } from './useTilesInRow';

const MARGINS = 60; // of the page and the card, on both sides
const LONGEST_WORD = 76; // points; "Management" must not break

/** Tiles in rows, `columns` of them side by side, or fewer where their titles need the room. */
export function Grid({ columns, children }: { columns: number; children: ReactNode }) {
  const fitting = useTilesInRow(MARGINS, LONGEST_WORD);
  const inRow = Math.min(columns, Math.max(2, fitting));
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
