import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { settings } from '#/core/config/settings';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import { tokenToSignInWith } from '#/core/session/session';
import { EmailVerification } from '#/core/values/validators';
import { Button } from '#/ui/controls/Button';
import { required, useForm } from '#/ui/form/useForm';
import { EmailField } from '../EmailField';
import { SignInPage } from './SignInPage';

/** Has a code sent to the address of an account. With it the user may set a new password. */
export function ForgotPasswordScreen() {
  const form = useForm(
    { email: '' },
    { email: email => required(t('enterEmail'))(email) || (!EmailVerification(email) && t('enterValidEmail')) },
  );
  const { email } = form.values;

  async function next() {
    if (!form.check()) return;
    await tokenToSignInWith(); // it is all that ties the new password to this address
    const outcome = await send('forgotPass', { email, device_info: '' });
    if (tell(outcome, { failed: t('forgotPassNotGen') })) {
      push('VerifyScreen', { SCREEN_DATA: { ScreenName: 'ForgotPassScreen', email } });
    }
  }

  return (
    <SignInPage
      title={t('forgotPassword')}
      onSubmit={next}
      brand={[settings.quorviSolar, settings.brandMotto && t('brandMotto')]}
    >
      <EmailField {...form.text('email')} hint={t('passwordResetMsg')} />
      <Button title={t('continue')} dim={!email.trim()} onPress={next} />
    </SignInPage>
  );
}
