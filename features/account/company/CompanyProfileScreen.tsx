import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { t } from '#/core/i18n/translate';
import { openByName } from '#/core/navigation/navigation';
import { asText } from '#/core/values/conversions';
import { EmailVerification } from '#/core/values/validators';
import { useAttachments } from '#/ui/attachments/useAttachments';
import { RadioChoice } from '#/ui/choices/RadioChoice';
import { yesOrNo } from '#/ui/choices/yesOrNo';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { MobileField } from '#/ui/form/MobileField';
import { required, useForm } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { Loaded } from '#/ui/page/states';
import { LogoField } from './LogoField';
import { type InstallerProfile, useInstallerProfile, useMilestonePlan } from './profile';
import { missingSteps } from './road';
import { SaveStep, Step } from './Step';

type Listing = '1' | '0';

/** A company is listed unless its record says 0. */
const listingOf = (shown: InstallerProfile['show_in_listing']): Listing =>
  shown != null && Number(shown) === 0 ? '0' : '1';

/** The first step: who the company is. */
export function CompanyProfileScreen() {
  // What is missing changes while the user is in the other steps. The form keeps what was typed.
  const profile = useInstallerProfile({ onFocus: true });
  const plan = useMilestonePlan({ onFocus: true });
  const missing = profile.reply && plan.reply && missingSteps(profile.reply.result ?? {}, listOf(plan.reply.result));
  const [chosen, setChosen] = useState<Listing>();
  const listing = chosen ?? listingOf(profile.reply?.result?.show_in_listing);
  return (
    <Step at="CompanyProfileScreen" listed={listing === '1'} missing={missing}>
      <Loaded from={profile}>
        {({ result }) => <ProfileForm profile={result ?? {}} listing={listing} onListing={setChosen} />}
      </Loaded>
    </Step>
  );
}

type FormProps = { profile: InstallerProfile; listing: Listing; onListing: (answer: Listing) => void };

function ProfileForm({ profile, listing, onListing }: FormProps) {
  const logo = useAttachments({ profile_pic: asText(profile.logo) });
  const form = useForm(
    {
      company_name: asText(profile.company_name),
      installer_name: asText(profile.installer_name),
      mobile: asText(profile.mobile),
      email: asText(profile.email),
    },
    {
      email: address =>
        required(t('emailRequired'))(address) || (!EmailVerification(address) && t('validEmailRequired')),
      installer_name: required(t('fullNameRequired')),
      mobile: number => number.length !== 10 && t('mobileNumberRequired'),
      company_name: required('Company Name is Required'),
    },
  );

  async function next() {
    if (!form.check({ firstOnly: true })) return;
    const { company_name, installer_name, mobile, email } = form.values;
    const fields = {
      company_name: company_name.replaceAll('/', ''),
      installer_name: installer_name.replaceAll('/', ''),
      mobile,
      show_in_listing: listing,
      email,
    };
    const outcome = await send('updateCompanyProfile', fields, { files: logo.toSend() });
    if (!tell(outcome)) return;
    logo.markSent(...logo.fresh('profile_pic'));
    openByName(listing === '1' ? 'CompanyDetailsScreen' : 'MilestoneSetupScreen');
  }

  return (
    <Screen onSubmit={next} footer={<SaveStep title={t('next')} onPress={next} errors={form.errors} />}>
      <LogoField {...logo.slot('profile_pic')} />
      <Card style={styles.fields}>
        <FloatingTextInput label={t('companyName')} required autoCapitalize="words" {...form.text('company_name')} />
        <FloatingTextInput
          label={t('installerName')}
          required
          autoCapitalize="words"
          autoComplete="name"
          {...form.text('installer_name')}
        />
        <MobileField label={t('mobileNumber')} required {...form.text('mobile')} />
        <FloatingTextInput
          label={t('emailId')}
          required
          keyboardType="email-address"
          autoCapitalize="none"
          autoComplete="email"
          {...form.text('email')}
        />
      </Card>
      <Card>
        <RadioChoice
          label={t('doYouWantToListCompanyQuestion')}
          value={listing}
          choices={yesOrNo}
          onChange={answer => onListing(answer as Listing)}
        />
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({ fields: { gap: 8 } });
