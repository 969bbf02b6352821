import { StyleSheet } from 'react-native';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { t } from '#/core/i18n/translate';
import { openByName } from '#/core/navigation/navigation';
import { asText } from '#/core/values/conversions';
import { digitsIn } from '#/core/values/inputFilters';
import { GSTVerification, PANVerification } from '#/core/values/validators';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { required, useForm } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { StoredRecord } from '#/ui/page/StoredRecord';
import { StateField } from '../StateField';
import { type InstallerProfile, useInstallerProfile } from './profile';
import { SaveStep, Step } from './Step';

const nowhere = '0.0';

/** The second step of a listed company: where it is registered and how it is reached. */
export function CompanyDetailsScreen() {
  const profile = useInstallerProfile();
  return (
    <Step at="CompanyDetailsScreen">
      <StoredRecord from={profile} record={profile.reply?.result}>
        {stored => <DetailsForm profile={stored} />}
      </StoredRecord>
    </Step>
  );
}

function DetailsForm({ profile }: { profile: InstallerProfile }) {
  // Named and ordered as they are saved; the server answers some of them under other names.
  const form = useForm(
    {
      contact_person: asText(profile.contact_person),
      designation: asText(profile.designation),
      landline: asText(profile.landline),
      pan_number: asText(profile.pan),
      gst_number: asText(profile.GST),
      address: asText(profile.company_address),
      city: asText(profile.city),
      state: asText(profile.state),
      pincode: asText(profile.pincode),
      latitude: asText(profile.latitude) || nowhere,
      longitude: asText(profile.longitude) || nowhere,
      about_company: asText(profile.about_company),
    },
    {
      pan_number: number => required('Enter PAN')(number) || (!PANVerification(number) && 'Enter valid PAN'),
      gst_number: number => required('Enter GST')(number) || (!GSTVerification(number) && 'Enter valid GST'),
      address: required('Enter Address'),
      city: required('Enter City'),
      state: required('Select State'),
      pincode: required('Enter Pincode'),
    },
  );

  const pickPlace = () =>
    openByName('PickLocation', {
      locationFor: 'PickLocation',
      onGoBack: ({ formattedAddress, latitude, longitude }) =>
        form.change({ address: formattedAddress, latitude: String(latitude), longitude: String(longitude) }),
    });

  async function next() {
    if (form.check({ firstOnly: true }) && tell(await send('updateCompanyDetails', form.values)))
      openByName('AreaOfOperationScreen');
  }

  return (
    <Screen onSubmit={next} footer={<SaveStep title={t('next')} onPress={next} errors={form.errors} />}>
      <Card style={styles.fields}>
        <FloatingTextInput label={t('contactPerson')} autoCapitalize="words" {...form.text('contact_person')} />
        <FloatingTextInput label={t('designation')} {...form.text('designation')} />
        <FloatingTextInput label={t('landline')} keyboardType="number-pad" maxLength={10} {...form.text('landline')} />
        <FloatingTextInput
          label={t('panCardNo')}
          required
          autoCapitalize="characters"
          maxLength={10}
          {...form.text('pan_number')}
        />
        <FloatingTextInput
          label={t('gstNumber')}
          autoCapitalize="characters"
          maxLength={15}
          {...form.text('gst_number')}
        />
        <FloatingTextInput
          label={t('address')}
          required
          multiline
          iconName="map-marker"
          iconLabel="Pick the address on the map"
          iconPress={pickPlace}
          {...form.text('address')}
        />
        <FloatingTextInput label={t('city')} required autoCapitalize="words" {...form.text('city')} />
        <StateField
          required
          name={form.values.state}
          onChange={(_, name) => form.set.state(name)}
          error={form.errors.state}
        />
        <FloatingTextInput
          label={t('pincode')}
          required
          keyboardType="number-pad"
          filter={digitsIn}
          maxLength={6}
          {...form.text('pincode')}
        />
        <FloatingTextInput label={t('aboutCompany')} {...form.text('about_company')} />
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({ fields: { gap: 8 } });
