import { Pressable, StyleSheet, Text } from 'react-native';
import { Icon } from './Icon';
import { colors } from './theme/colors';
import { CommonStyles } from './theme/CommonStyles';

type Props = { title: string; checked: boolean; onPress: () => void; disabled?: boolean };

export function CustomCheckBox({ title, checked, onPress, disabled = false }: Props) {
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={title}
      accessibilityState={{ checked, disabled }}
      disabled={disabled}
      onPress={onPress}
      style={styles.row}
    >
      <Icon name={checked ? 'checkbox-marked' : 'checkbox-blank-outline'} color={disabled ? colors.gray : colors.primary} />
      <Text style={[CommonStyles.regular, styles.title]}>{title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  title: { flexShrink: 1 },
});
