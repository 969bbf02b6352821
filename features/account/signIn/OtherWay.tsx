import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/ui/controls/Button';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

/** A question between two lines, and the way for those who say yes. */
export function OtherWay({ text, title, onPress }: { text: string; title: string; onPress: () => void }) {
  return (
    <View>
      <View style={styles.divider}>
        <View style={styles.line} />
        <Text style={[CommonStyles.regular, styles.text]}>{text}</Text>
        <View style={styles.line} />
      </View>
      <Button title={title} look="plain" onPress={onPress} />
    </View>
  );
}

const styles = StyleSheet.create({
  divider: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  line: { flex: 1, height: 1, backgroundColor: colors.grey },
  text: { color: colors.textGray, flexShrink: 1 },
});
