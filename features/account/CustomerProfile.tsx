import { type ComponentProps, useState } from 'react';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import { replace } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { renewSignIn, updateUser } from '#/core/session/session';
import { EmailVerification } from '#/core/values/validators';
import { CustomCheckBox } from '#/ui/choices/CustomCheckBox';
import { Button } from '#/ui/controls/Button';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { OwnMobileField } from '#/ui/form/MobileField';
import { required, useForm } from '#/ui/form/useForm';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { StoredRecord } from '#/ui/page/StoredRecord';
import { DeleteAccount } from './DeleteAccount';
import { PasswordField } from './PasswordField';
import { StateField } from './StateField';

type Profile = Partial<
  Record<'email' | 'name' | 'mobile' | 'designation' | 'state' | 'statename', string | number | null>
>;

/** The signed-in user's own account: who they are, their password, and the end of it. */
export function CustomerProfile({ navigation }: ScreenProps<'CustomerProfile'>) {
  const profile = useServerRecord<{ result?: Profile | null }>('userProfile', { random: 'XYZ' });
  return (
    <StoredRecord from={profile} record={profile.reply?.result}>
      {stored => (
        <UserDetails
          profile={stored}
          onSaved={navigation.goBack}
          onCodeSent={reasonToDelete =>
            replace('VerifyScreen', { SCREEN_DATA: { ScreenName: 'CustomerProfile', reasonToDelete } })
          }
        />
      )}
    </StoredRecord>
  );
}

type Props = { profile: Profile; onSaved: () => void } & ComponentProps<typeof DeleteAccount>;

function UserDetails({ profile, onSaved, onCodeSent }: Props) {
  const [inPasswordMode, setPasswordMode] = useState(false);
  const details = useDetails(profile, onSaved);
  const password = useNewPassword();
  const update = inPasswordMode ? password.save : details.save;
  return (
    <Screen onSubmit={update}>
      <Section title={t('userDetails')}>
        <FloatingTextInput label={t('email')} editable={false} editableBg={false} {...details.form.text('email')} />
        <CustomCheckBox
          title={t('changePassword')}
          checked={inPasswordMode}
          onPress={() => setPasswordMode(!inPasswordMode)}
        />
        {inPasswordMode ? <PasswordFields form={password.form} /> : <DetailFields form={details.form} />}
        <Button title={inPasswordMode ? t('updatePass') : t('update')} onPress={update} style={{ marginTop: 12 }} />
      </Section>
      <DeleteAccount onCodeSent={onCodeSent} />
    </Screen>
  );
}

function useDetails(profile: Profile, onSaved: () => void) {
  const text = (name: keyof Profile) => String(profile[name] ?? '');
  const form = useForm(
    {
      email: text('email'),
      name: text('name'),
      mobile: text('mobile'),
      designation: text('designation'),
      state: text('state'),
      statename: text('statename'),
    },
    {
      email: email => !EmailVerification(email.trim()) && t('validEmailRequired'),
      name: required(t('fullNameRequired')),
      mobile: mobile =>
        required(t('mobileNumberRequired'))(mobile) || (mobile.length < 10 && 'Please enter your valid mobile number'),
    },
  );

  async function save() {
    if (!form.check({ firstOnly: true })) return;
    const { name, mobile, designation, state, statename } = form.values;
    if (!tell(await send('updateUserProfile', { name, mobile, designation, state: state || '0' }))) return;
    await updateUser({ name, mobile, state_id: state, state_name: statename });
    await renewSignIn('mobile', mobile);
    onSaved();
  }
  return { form, save };
}

function DetailFields({ form }: { form: ReturnType<typeof useDetails>['form'] }) {
  const { state, statename } = form.values;
  return (
    <>
      <FloatingTextInput
        label={t('fullName')}
        autoCapitalize="words"
        autoComplete="name"
        textContentType="name"
        {...form.text('name')}
      />
      <OwnMobileField {...form.text('mobile')} />
      <FloatingTextInput label={t('designation')} autoCapitalize="words" {...form.text('designation')} />
      <StateField
        title={t('state')}
        value={state}
        name={statename}
        text="statename"
        sorted
        loadOnTap
        onChange={(id, name) => form.change({ state: id, statename: name })}
      />
    </>
  );
}

const noPassword = { pass: '', new_pass: '', again: '' };

function useNewPassword() {
  const form = useForm(noPassword, {
    pass: required(t('currentPasswordRequired')),
    new_pass: (pass, { again }) =>
      required(t('newPasswordRequired'))(pass) ||
      (again.trim() !== '' && pass !== again && 'New password and confirm password do not match'),
    again: required(t('confirmPasswordRequired')),
  });

  async function save() {
    if (!form.check({ firstOnly: true })) return;
    const { pass, new_pass } = form.values;
    if (!tell(await send('changeLoginPassword', { pass, new_pass }))) return;
    await renewSignIn('pass', new_pass);
    form.change(noPassword);
  }
  return { form, save };
}

function PasswordFields({ form }: { form: ReturnType<typeof useNewPassword>['form'] }) {
  return (
    <>
      <PasswordField label={t('currentPassword')} {...form.text('pass')} />
      <PasswordField label={t('newPassword')} isNew {...form.text('new_pass')} />
      <PasswordField label={t('confirmNewPassword')} isNew {...form.text('again')} />
    </>
  );
}
