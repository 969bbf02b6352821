import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/ui/theme/colors';

/** One of several like things within a section: a product, a line, an entry of a log. */
export function Block({ children, tinted = false }: { children: ReactNode; tinted?: boolean }) {
  return <View style={[styles.block, tinted && styles.tinted]}>{children}</View>;
}

const styles = StyleSheet.create({
  block: { padding: 10, gap: 2, borderWidth: 1, borderRadius: 10, borderColor: colors.grey },
  tinted: { borderColor: 'transparent', backgroundColor: colors.editTextDisableBackgroundColor },
});
