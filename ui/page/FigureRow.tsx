import { StyleSheet, Text, View } from 'react-native';
import { asText } from '#/core/values/conversions';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

type Props = {
  label: string;
  value: string | number | null | undefined;
  /** For the sum that counts. */ bold?: boolean;
  /** Writes the figure in bold green: for money among other facts. */
  highlighted?: boolean;
  /** Stands before the figure, such as the rate that it is made from. */
  beside?: string;
};

/**
 * A figure with its name. Figures stand at the right edge, so that their digits line up; an empty one keeps its row.
 */
export function FigureRow({ label, value, bold = false, highlighted = false, beside }: Props) {
  const face = bold ? CommonStyles.regularBold : CommonStyles.regular;
  return (
    <View
      accessible
      accessibilityLabel={label}
      aria-valuetext={beside ? `${beside}, ${asText(value)}` : asText(value)}
      style={styles.row}
    >
      <Text style={[face, styles.name, !bold && styles.quiet]}>{label}</Text>
      {beside ? <Text style={face}>{beside}</Text> : null}
      <Text style={[face, styles.value, highlighted && CommonStyles.highlighted]}>{asText(value)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingVertical: 3 },
  name: { flex: 1 },
  quiet: { color: colors.textGray },
  value: { maxWidth: '60%', textAlign: 'right' },
});
