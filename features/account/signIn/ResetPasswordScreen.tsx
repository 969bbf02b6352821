import { useRef } from 'react';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { signInByEmail } from '#/core/session/session';
import { PasswordVerification } from '#/core/values/validators';
import { Button } from '#/ui/controls/Button';
import { required, useForm } from '#/ui/form/useForm';
import { PasswordField } from '../PasswordField';
import { SignInPage } from './SignInPage';
import { useSelectUser } from './useSelectUser';

/** Takes a new password in place of a forgotten one, and signs in with it. */
export function ResetPasswordScreen({ route }: ScreenProps<'ResetPasswordScreen'>) {
  const { email } = route.params.SCREEN_DATA;
  const form = useForm(
    { pass: '', again: '' },
    {
      pass: pass => required(t('enterPasswordMsg'))(pass) || (!PasswordVerification(pass) && t('validPasswordMsg')),
      again: (again, { pass }) => required(t('enterPasswordMsg'))(again) || (again !== pass && t('passwordMatchError')),
    },
  );
  const { pass, again } = form.values;
  const selectUser = useSelectUser();
  const storedPassword = useRef('');

  async function setPassword() {
    if (!form.check({ firstOnly: true })) return;
    // When only the sign-in failed, the next press does only that.
    if (storedPassword.current !== pass) {
      if (!tell(await send('changeLoginPassword', { new_pass: pass }), { ok: null })) return;
      storedPassword.current = pass;
    }
    await signInByEmail({ email, pass }, { choose: selectUser.choose, confirmed: true });
  }

  return (
    <SignInPage picture="lock-reset" title={t('setNewPasswordCaps')} onSubmit={setPassword}>
      <PasswordField label={t('newPassword')} required isNew {...form.text('pass')} />
      <PasswordField
        label={t('confirmNewPassword')}
        required
        isNew
        {...form.text('again')}
        hint={t('passwordLengthSixMsg')}
      />
      <Button title={t('setPassword')} dim={!again.trim()} onPress={setPassword} />
      {selectUser.sheet}
    </SignInPage>
  );
}
