import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '#/ui/controls/Icon';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

type Props = { role: 'checkbox' | 'radio'; name?: string; detail?: string; ticked: boolean; onPress: () => void };

/** Somebody who can be given work, with a tick that is green once they are chosen. */
export function TickRow({ role, name, detail, ticked, onPress }: Props) {
  return (
    <Pressable
      accessibilityRole={role}
      accessibilityLabel={name ?? undefined}
      aria-checked={ticked}
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.texts}>
        <Text style={CommonStyles.regular}>{name}</Text>
        {detail ? <Text style={[CommonStyles.small, styles.detail]}>{detail}</Text> : null}
      </View>
      <Icon name="check-circle" color={ticked ? colors.colorGreen : colors.grey} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, paddingVertical: 6, paddingHorizontal: 4 },
  texts: { flex: 1, gap: 2 },
  detail: { color: colors.textGray },
});
