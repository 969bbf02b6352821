import { Pressable, StyleSheet, Text } from 'react-native';
import { t } from '#/core/i18n/translate';
import { openByName } from '#/core/navigation/navigation';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

export const TermsLink = () => (
  <Pressable accessibilityRole="link" onPress={() => openByName('TermsAndCondition')} style={styles.place}>
    <Text style={[CommonStyles.regular, styles.link]}>{t('termsAndConditions')}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  place: { minHeight: 44, justifyContent: 'center' },
  link: { color: colors.primary, textDecorationLine: 'underline' },
});
