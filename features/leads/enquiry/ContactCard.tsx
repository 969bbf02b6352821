import { StyleSheet, Text } from 'react-native';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { t } from '#/core/i18n/translate';
import { asText } from '#/core/values/conversions';
import { digitsIn } from '#/core/values/inputFilters';
import { EmailVerification } from '#/core/values/validators';
import { capacityIn } from '#/domain/enquiries/enquiryForm';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { MobileField } from '#/ui/form/MobileField';
import { useReadOnly } from '#/ui/form/ReadOnly';
import { Card } from '#/ui/page/Card';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { lettersAndDigits } from '../inputs';
import { type Location, PINCODE_LENGTH } from './useLocation';
import type { LeadForm } from './values';

const pincodeIn = (text: string) => (digitsIn(text).length <= PINCODE_LENGTH ? digitsIn(text) : undefined);

/** Who the customer is and where: all that a lead can't do without. */
export function ContactCard({ form, location }: { form: LeadForm; location: Location }) {
  const { values, change, setError } = form;
  const readOnly = useReadOnly();

  async function refreshName() {
    const outcome = await send('uniqueIdReload', { random: 'XYZ' });
    if (!tell(outcome, { ok: null })) return;
    const name = asText(outcome.reply.data);
    if (name) change({ name });
  }

  return (
    <Card style={styles.fields}>
      <FloatingTextInput
        label={t('name')}
        required
        filter={lettersAndDigits}
        autoCapitalize="words"
        iconName={readOnly ? undefined : 'refresh'}
        iconLabel="Generate a name"
        iconAlone
        iconPress={refreshName}
        {...form.text('name')}
      />
      <MobileField label={t('mobile')} required {...form.text('mobile')} />
      <FloatingTextInput
        label={t('email')}
        keyboardType="email-address"
        autoCapitalize="none"
        {...form.text('email')}
        error={EmailVerification(values.email) ? undefined : t('invalidEmail')}
      />
      <FloatingTextInput
        label={t('pvCapacity')}
        required
        keyboardType="numeric"
        filter={capacityIn}
        {...form.text('capacity')}
      />
      <FloatingTextInput
        label={t('pincode')}
        required
        keyboardType="number-pad"
        filter={pincodeIn}
        onRefused={() => setError('pincode', 'Pincode must be 6 digits')}
        {...form.text('pincode')}
        onChangeText={location.changePincode}
      />
      <Text style={[CommonStyles.small, styles.hint]}>{"(Don't know pincode ? Please select State and District)"}</Text>
      <ChoiceField {...location.state} required />
      {values.stateId !== '' && <ChoiceField {...location.district} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  fields: { gap: 8 },
  hint: { marginTop: -4, marginLeft: 4, color: colors.textGray },
});
