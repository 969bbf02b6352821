import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/ui/controls/Button';
import type { IconName } from '#/ui/controls/Icon';

/** Labelled buttons that float at the lower right of a list or a map. */
export function FloatingPills({ besidePlus = false, children }: { besidePlus?: boolean; children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View pointerEvents="box-none" style={[styles.row, { bottom: bottom + 28, right: besidePlus ? 84 : 20 }]}>
      {children}
    </View>
  );
}

export const Pill = (props: { title: string; icon: IconName; onPress: () => void }) => (
  <Button {...props} style={styles.pill} />
);

const styles = StyleSheet.create({
  row: { position: 'absolute', left: 8, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8 },
  pill: { paddingHorizontal: 12, boxShadow: '0px 3px 8px rgba(0, 0, 0, 0.3)' },
});
