import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Fields or facts in one row, all of the same width. */
export function SideBySide({ children }: { children: ReactNode }) {
  return (
    <View style={styles.row}>
      {Children.map(children, child => child && <View style={styles.share}>{child}</View>)}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 12 }, share: { flex: 1 } });
