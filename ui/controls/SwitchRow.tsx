import { StyleSheet, Switch, Text, View } from 'react-native';
import { useReadOnly } from '#/ui/form/ReadOnly';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

type Props = { label: string; value: boolean; onChange: (on: boolean) => void };

/** A question that is answered by a switch at the end of its line. */
export function SwitchRow({ label, value, onChange }: Props) {
  return (
    <View style={styles.row}>
      <Text style={[CommonStyles.regular, styles.label]}>{label}</Text>
      <Switch
        accessibilityLabel={label}
        value={value}
        onValueChange={onChange}
        disabled={useReadOnly()}
        trackColor={{ true: colors.primary, false: colors.upDownImgColor }}
        thumbColor={colors.white}
        {...{ activeThumbColor: colors.white }} // a browser's switch has a color of its own for this
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  label: { flex: 1 },
});
