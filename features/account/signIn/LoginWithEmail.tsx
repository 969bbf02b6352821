import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import { signInByEmail } from '#/core/session/session';
import { EmailVerification } from '#/core/values/validators';
import { Button } from '#/ui/controls/Button';
import { required, useForm } from '#/ui/form/useForm';
import { EmailField } from '../EmailField';
import { PasswordField } from '../PasswordField';
import { OtherWay } from './OtherWay';
import { SignInPage } from './SignInPage';
import { useSelectUser } from './useSelectUser';

export function LoginWithEmail() {
  const form = useForm(
    { email: '', pass: '' },
    {
      email: email => required(t('enterEmail'))(email) || (!EmailVerification(email) && t('enterValidEmail')),
      pass: required(t('enterPasswordMsg')),
    },
  );
  const selectUser = useSelectUser();
  const { email, pass } = form.values;

  async function login() {
    if (!form.check({ firstOnly: true })) return;
    const result = await signInByEmail({ email, pass }, selectUser);
    if (result === 'inactive') push('VerifyScreen', { SCREEN_DATA: { ScreenName: 'SignUpScreen', email, pass } });
  }

  return (
    <SignInPage
      title={t('loginHere')}
      onSubmit={login}
      footer={
        <>
          <OtherWay text={t('dontHaveAccount')} title={t('signUp')} onPress={() => push('SignUpScreen')} />
          <Button title="Sales back office" look="plain" onPress={() => push('AdminLoginScreen')} />
        </>
      }
    >
      <EmailField {...form.text('email')} />
      <PasswordField label={t('password')} {...form.text('pass')} />
      <Button
        title={t('forgotPassword')}
        look="plain"
        style={{ alignSelf: 'flex-end', marginRight: -16 }}
        onPress={() => push('ForgotPasswordScreen')}
      />
      <Button title={t('login')} dim={!email.trim() || !pass.trim()} onPress={login} />
      {selectUser.sheet}
    </SignInPage>
  );
}
