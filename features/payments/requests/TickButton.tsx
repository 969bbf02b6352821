import { Pressable, StyleSheet } from 'react-native';
import { Tick } from '#/ui/choices/Tick';

/** The mark by which a row is chosen for a payment. */
export const TickButton = ({ of, ticked, onPress }: { of: string; ticked: boolean; onPress: () => void }) => (
  <Pressable
    accessibilityRole="checkbox"
    accessibilityLabel={of}
    aria-checked={ticked}
    onPress={onPress}
    style={styles.target}
  >
    <Tick ticked={ticked} />
  </Pressable>
);

const styles = StyleSheet.create({
  target: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
