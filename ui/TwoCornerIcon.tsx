import { Pressable, StyleSheet, View } from 'react-native';
import { Icon, type IconName } from './Icon';

type Props = {
  filterIcon: IconName;
  onFilterPress: () => void;
  secondIcon: IconName;
  onSecondIconPress: () => void;
  /** What the two buttons do, for screen readers. */
  labels: [first: string, second: string];
};

/** Two white buttons at the right end of a header. */
export function TwoCornerIcon({ filterIcon, onFilterPress, secondIcon, onSecondIconPress, labels }: Props) {
  return (
    <View style={styles.row}>
      <CornerIcon icon={filterIcon} label={labels[0]} onPress={onFilterPress} />
      <CornerIcon icon={secondIcon} label={labels[1]} onPress={onSecondIconPress} />
    </View>
  );
}

/** One white button for a header bar. */
export function CornerIcon({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) {
  return (
    <Pressable accessibilityRole="button" accessibilityLabel={label} onPress={onPress} style={({ pressed }) => [styles.button, pressed && styles.pressed]}>
      <Icon name={icon} size={25} color="#FFFFFF" />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  button: { width: 45, height: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
});
