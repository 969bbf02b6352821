import { Image, StyleSheet, Text, View } from 'react-native';
import { AppLogo } from '#/core/config/edition';
import { settings } from '#/core/config/settings';
import { t } from '#/core/i18n/translate';
import { Icon, type IconName } from '#/ui/controls/Icon';
import { DarkStatusBar } from '#/ui/page/DarkStatusBar';
import { Screen } from '#/ui/page/Screen';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { TermsLink } from '../signIn/TermsLink';

export function CallSupport() {
  return (
    <Screen>
      <DarkStatusBar />
      <View style={styles.contacts}>
        <Image source={AppLogo.logo} style={styles.logo} accessible={false} />
        {settings.MOBILE ? <Contact icon="phone" text={settings.MOBILE} /> : null}
        <Contact icon="email" text={settings.EMAIL} />
      </View>
      <View style={styles.foot}>
        <Text style={[CommonStyles.small, styles.quiet]}>{t('allRightsReserved')}</Text>
        <TermsLink />
      </View>
    </Screen>
  );
}

const Contact = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.contact}>
    <Icon name={icon} />
    <Text style={[CommonStyles.titleBold, styles.text]} selectable>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  contacts: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 16 },
  logo: { width: 120, height: 120, marginBottom: 16 },
  contact: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flexShrink: 1 },
  foot: { alignItems: 'center' },
  quiet: { color: colors.textGray },
});
