import { StyleSheet, Text, View } from 'react-native';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

/** Says in grey, at the top right, which record a screen is about. */
export function TopLine({ texts }: { texts: string[] }) {
  return (
    <View style={styles.line}>
      {texts.map(text => (
        <Text key={text} style={[CommonStyles.regularBold, styles.text]}>
          {text}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: 16 },
  text: { flexShrink: 1, textAlign: 'right', color: colors.textGray },
});
