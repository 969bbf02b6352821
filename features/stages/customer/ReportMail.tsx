import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { saysOne } from '#/core/api/flags';
import { send } from '#/core/api/send';
import { tell, toast } from '#/core/api/tell';
import { t } from '#/core/i18n/translate';
import { asText } from '#/core/values/conversions';
import { EmailVerification } from '#/core/values/validators';
import { Button } from '#/ui/controls/Button';
import { FieldOrder } from '#/ui/form/FieldOrder';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { useForm } from '#/ui/form/useForm';
import { CustomBottomSheet } from '#/ui/overlays/CustomBottomSheet';
import { HeaderButton } from '#/ui/page/HeaderButton';
import { useHeader } from '#/ui/page/useHeader';
import type { CustomerContact } from './contact';

const rules = {
  email: (text: string) => (text.trim() ? !EmailVerification(text) && 'Enter a valid email' : 'Email is required'),
};

/** The header's button that mails the project report, with the sheet that asks where to when the server wants that. */
export function ReportMail({ proj_id, contact }: { proj_id: string; contact: CustomerContact }) {
  const [asking, setAsking] = useState(false);
  const form = useForm({ email: '' }, rules);

  const mail = async (email: string) => void tell(await send('sendProjectReportToCustomer', { proj_id, email }));

  function start() {
    if (saysOne(contact.sendemail)) void mail(asText(contact.email) || form.values.email);
    else setAsking(true);
  }

  async function submit() {
    const values = form.check();
    if (!values) return toast('Please enter an email address');
    setAsking(false);
    await mail(values.email);
  }

  useHeader({ right: <HeaderButton icon="email-outline" label="Email the report" onPress={start} /> });

  return (
    <CustomBottomSheet isVisible={asking} toggleModal={() => setAsking(false)} title="Email free report">
      <FieldOrder onSubmit={submit}>
        <View style={styles.form}>
          <FloatingTextInput
            label="Email Id"
            keyboardType="email-address"
            autoCapitalize="none"
            {...form.text('email')}
          />
          <Button title={t('submit')} onPress={submit} />
        </View>
      </FieldOrder>
    </CustomBottomSheet>
  );
}

const styles = StyleSheet.create({ form: { padding: 20, gap: 20 } });
