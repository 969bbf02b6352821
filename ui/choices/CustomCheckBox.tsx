import { Pressable, StyleSheet, Text } from 'react-native';
import { Icon } from '#/ui/controls/Icon';
import { useReadOnly } from '#/ui/form/ReadOnly';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

type Props = {
  title: string;
  /** For screen readers, where the title goes on beside the box. */
  label?: string;
  checked: boolean;
  onPress: () => void;
  bold?: boolean;
};

/** A box to tick, with its title beside it. */
export function CustomCheckBox({ title, label = title, checked, onPress, bold = false }: Props) {
  const disabled = useReadOnly();
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={checked}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={styles.row}
    >
      <Icon
        name={checked ? 'checkbox-marked' : 'checkbox-blank-outline'}
        color={disabled ? colors.gray : colors.primary}
      />
      <Text style={[bold ? CommonStyles.regularBold : CommonStyles.regular, styles.title]}>{title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minWidth: 44, minHeight: 44 },
  title: { flexShrink: 1 },
});
