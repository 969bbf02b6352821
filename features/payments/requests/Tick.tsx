import { Pressable, StyleSheet } from 'react-native';
import { Icon } from '#/ui/controls/Icon';
import { colors } from '#/ui/theme/colors';

/** The mark by which a row is chosen for a payment. */
export const Tick = ({ of, ticked, onPress }: { of: string; ticked: boolean; onPress: () => void }) => (
  <Pressable
    accessibilityRole="checkbox"
    accessibilityLabel={of}
    aria-checked={ticked}
    onPress={onPress}
    style={styles.target}
  >
    <Icon
      name={ticked ? 'check-circle' : 'check-circle-outline'}
      size={28}
      color={ticked ? colors.colorGreen : colors.upDownImgColor}
    />
  </Pressable>
);

const styles = StyleSheet.create({
  target: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
