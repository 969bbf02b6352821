import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { toast } from '#/core/api/tell';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import { sendOtp } from '#/core/session/session';
import { Button } from '#/ui/controls/Button';
import { BesideCountryCode } from '#/ui/form/BesideCountryCode';
import { OwnMobileField } from '#/ui/form/MobileField';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { OtherWay } from './OtherWay';
import { SignInPage } from './SignInPage';

const LENGTH = 10;

/** Where a guest signs in: a mobile number, to which a code is sent. */
export function LoginScreen() {
  const [mobile, setMobile] = useState('');
  const complete = mobile.length === LENGTH;

  async function next() {
    if (!complete) return;
    const reply = await sendOtp(mobile);
    if (!reply) return;
    if (reply.can_create_account === 0)
      return push('VerifyScreen', { SCREEN_DATA: { ScreenName: 'LoginScreen', mobile } });
    toast('This number has no account yet. Please sign up.');
    push('SignUpScreen');
  }

  return (
    <SignInPage
      title={t('loginWithYourMobileNumber')}
      onSubmit={next}
      footer={<OtherWay text={t('dontHaveAccount')} title={t('signUp')} onPress={() => push('SignUpScreen')} />}
    >
      <BesideCountryCode>
        <OwnMobileField inputValue={mobile} onChangeText={setMobile} hint={t('sixDigitOtp')} />
      </BesideCountryCode>
      <Button title={t('sendOTP')} disabled={!complete} onPress={next} />
      <Text style={[CommonStyles.regular, styles.or]}>{t('orLoginWith')}</Text>
      <Button title={t('email')} look="quiet" icon="email-outline" onPress={() => push('LoginWithEmail')} />
    </SignInPage>
  );
}

const styles = StyleSheet.create({ or: { textAlign: 'center', color: colors.textGray } });
