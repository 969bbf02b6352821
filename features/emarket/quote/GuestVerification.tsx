import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { alertUser } from '#/core/dialogs';
import { t } from '#/core/i18n/translate';
import { openByName } from '#/core/navigation/navigation';
import { EmailVerification } from '#/core/values/validators';
import { Button } from '#/ui/controls/Button';
import { CodeField, emptyCode } from '#/ui/form/CodeField';
import { FieldOrder } from '#/ui/form/FieldOrder';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { Resend } from '#/ui/form/Resend';
import { useForm } from '#/ui/form/useForm';
import { CustomBottomSheet } from '#/ui/overlays/CustomBottomSheet';

const titles = { otp: 'Otp Verification', userInfo: 'User Info', kind: 'Are you a' };

export type Verification = {
  open: boolean;
  step: keyof typeof titles;
  /** The number in the enquiry that the server has accepted: the code went there. */
  mobile?: string;
  isNewUser?: boolean;
};

type Props = { verification: Verification; onChange: (verification: Verification) => void };

const userRules = {
  name: (name: string) => name === '' && 'Please enter your name.',
  email: (email: string) =>
    email === '' ? 'Please enter email address' : !EmailVerification(email) && 'Please enter a valid email address',
};

/** A guest proves the number of an enquiry, and a new one says who they are. Nobody is signed in by it. */
export function GuestVerification({ verification, onChange }: Props) {
  const { open, step, mobile, isNewUser } = verification;
  const [digits, setDigits] = useState(emptyCode);
  const user = useForm({ name: '', email: '' }, userRules);
  const goTo = (next: Verification['step']) => onChange({ ...verification, step: next });
  const close = () => onChange({ ...verification, open: false });

  async function verify() {
    const otp = digits.join('');
    if (otp.length < digits.length)
      return void alertUser('Error', otp ? 'Please enter a valid OTP' : 'Please enter the OTP');
    if (!mobile) return;
    const outcome = await send('marketPlaceOtpVerificationDuringEnquiry', { mobile, otp });
    if (!tell(outcome, { ok: null })) return;
    if (isNewUser) goTo('userInfo');
    else close();
    void alertUser('Success', outcome.reply.msg);
  }

  async function resend() {
    if (mobile) tell(await send('marketPlaceResendOtp', { mobile }, { background: true }), { ok: null });
  }

  async function saveUser() {
    const error = user.firstError();
    if (error) return void alertUser('Error', error);
    const outcome = await send('marketPlaceUpdateNameEmail', user.values);
    if (!tell(outcome, { ok: null })) return;
    goTo('kind');
    void alertUser('Success', outcome.reply.msg);
  }

  function leave() {
    close();
    openByName('Home');
  }

  return (
    <CustomBottomSheet isVisible={open} toggleModal={close} title={titles[step]}>
      <View style={styles.sheet}>
        {step === 'otp' && (
          <>
            <CodeField round digits={digits} onChange={setDigits} onSubmit={verify} />
            <Button title={t('verifyNow')} onPress={verify} />
            <Resend wait={120} question="Didn't receive a activation code?" onPress={resend} />
          </>
        )}
        {step === 'userInfo' && (
          <FieldOrder onSubmit={saveUser}>
            <FloatingTextInput label="Name" autoCapitalize="words" {...user.text('name')} />
            <FloatingTextInput
              label={t('email')}
              keyboardType="email-address"
              autoCapitalize="none"
              {...user.text('email')}
            />
            <Button title={t('submit')} onPress={saveUser} />
          </FieldOrder>
        )}
        {step === 'kind' && <Button title="Consumer" icon="account-outline" onPress={leave} />}
      </View>
    </CustomBottomSheet>
  );
}

const styles = StyleSheet.create({ sheet: { padding: 20, gap: 16 } });
