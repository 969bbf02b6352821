import { StyleSheet, View } from 'react-native';
import type { IconName } from '#/ui/controls/Icon';
import { IconButton } from '#/ui/controls/IconButton';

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
      <IconButton icon={filterIcon} label={labels[0]} onPress={onFilterPress} color="#FFFFFF" size={25} />
      <IconButton icon={secondIcon} label={labels[1]} onPress={onSecondIconPress} color="#FFFFFF" size={25} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' } });
