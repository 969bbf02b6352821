import { StyleSheet, Text, View } from 'react-native';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

/** Small grey words at the two ends of a card's last line. */
export function Footnote({ left = '', right }: { left?: string; right: string }) {
  return (
    <View style={styles.line}>
      <Text style={[CommonStyles.extraSmall, styles.words]}>{left}</Text>
      <Text style={[CommonStyles.extraSmall, styles.words, styles.right]}>{right}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, paddingTop: 4 },
  words: { flexShrink: 1, color: colors.textGray },
  right: { textAlign: 'right' },
});
