import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import { tokenToSignInWith } from '#/core/session/session';
import { stripping } from '#/core/values/inputFilters';
import { EmailVerification } from '#/core/values/validators';
import { CustomCheckBox } from '#/ui/choices/CustomCheckBox';
import { Button } from '#/ui/controls/Button';
import { BesideCountryCode } from '#/ui/form/BesideCountryCode';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { OwnMobileField } from '#/ui/form/MobileField';
import { required, useForm } from '#/ui/form/useForm';
import { EmailField } from '../EmailField';
import { PasswordField } from '../PasswordField';
import { StateField } from '../StateField';
import { SignInPage } from './SignInPage';
import { TermsLink } from './TermsLink';

const nameIn = stripping(/[^A-Za-z\s]/);

/** Registers a new account. A code that the server sends then confirms its address. */
export function SignUpScreen() {
  const [agrees, setAgrees] = useState(false);
  const form = useForm(
    { name: '', email: '', mobile: '', pass: '', state: '' },
    {
      name: required(t('enterValidName')),
      email: email => !EmailVerification(email) && t('enterValidEmail'),
      mobile: mobile => mobile.length !== 10 && t('enterValidPhone'),
      pass: pass => pass.length < 6 && t('passwordLengthSixMsg'),
    },
  );
  const { name, email, mobile, pass } = form.values;
  const complete = agrees && [name, email, mobile, pass].every(Boolean);

  async function signUp() {
    if (!complete || !form.check()) return;
    await tokenToSignInWith();
    const outcome = await send('registration', form.values);
    if (tell(outcome)) push('VerifyScreen', { SCREEN_DATA: { ScreenName: 'SignUpScreen', email, pass } });
  }

  return (
    <SignInPage title={t('signUp')} onSubmit={signUp}>
      <FloatingTextInput
        label={t('fullName')}
        {...form.text('name')}
        filter={nameIn}
        autoCapitalize="words"
        autoComplete="name"
        textContentType="name"
      />
      <EmailField {...form.text('email')} />
      <PasswordField label={t('password')} {...form.text('pass')} isNew hint={t('passwordLengthSixMsg')} />
      <BesideCountryCode>
        <OwnMobileField {...form.text('mobile')} />
      </BesideCountryCode>
      <StateField value={form.values.state} onChange={form.set.state} />
      <View style={styles.terms}>
        <CustomCheckBox
          title={t('agreeToTerms')}
          label={t('agreeToTerms') + t('termsAndConditions')}
          checked={agrees}
          onPress={() => setAgrees(!agrees)}
        />
        <TermsLink />
      </View>
      <Button title={t('signUp')} disabled={!complete} onPress={signUp} />
    </SignInPage>
  );
}

const styles = StyleSheet.create({ terms: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' } });
