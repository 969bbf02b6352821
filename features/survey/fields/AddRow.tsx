import { Pressable, StyleSheet, Text } from 'react-native';
import { Icon } from '#/ui/controls/Icon';
import { useReadOnly } from '#/ui/form/ReadOnly';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

/** A title with a "+" at its end. The whole line takes the tap, as long as there is room for more. */
export function AddRow({ title, onPress, full = false }: { title: string; onPress: () => void; full?: boolean }) {
  const disabled = useReadOnly() || full;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      disabled={disabled}
      onPress={onPress}
      style={styles.row}
    >
      <Text style={[CommonStyles.regularBold, styles.title]}>{title}</Text>
      {!disabled && <Icon name="plus-circle-outline" size={28} color={colors.primary} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  title: { flex: 1 },
});
