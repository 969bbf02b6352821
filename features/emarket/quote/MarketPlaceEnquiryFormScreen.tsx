import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { isOn } from '#/core/api/flags';
import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { alertUser } from '#/core/dialogs';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { useStore } from '#/core/store/useStore';
import { asText } from '#/core/values/conversions';
import { Button } from '#/ui/controls/Button';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { TryAgain } from '#/ui/page/states';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { EnquiryField } from './EnquiryField';
import type { EnquiryFormSection } from './enquiryForm';
import { GuestVerification, type Verification } from './GuestVerification';
import { useEnquiryForm } from './useEnquiryForm';

/** Asks for a quote on one product or a whole cart, with the form that the server has for the category. */
export function MarketPlaceEnquiryFormScreen({ route }: ScreenProps<'MarketPlaceEnquiryFormScreen'>) {
  const category_id = asText(route.params.categoryId);
  const isLoggedIn = useStore(state => state.user.isLoggedIn);
  const described = useServerRecord<{ result?: EnquiryFormSection[] }>(
    'marketPlaceEnquiryForm',
    { category_id },
    { when: category_id !== '' },
  );
  const form = useEnquiryForm(listOf(described.reply?.result));
  const [verification, setVerification] = useState<Verification>({ open: false, step: 'otp' });
  const hasLoaded = form.sections.length > 0;

  async function handleSubmit() {
    const values = form.check();
    if (!values) return;
    const outcome = await send<{ result?: { isNewUser?: unknown } }>('submitMarketPlaceEnquiryForm', {
      cart_items: route.params.productData,
      ...values,
    });
    if (!tell(outcome, { ok: null })) return;
    if (isLoggedIn) return void alertUser('Form submitted successfully');
    setVerification({
      open: true,
      step: 'otp',
      mobile: values.mobile,
      isNewUser: isOn(outcome.reply.result?.isNewUser),
    });
  }

  const missing =
    described.problem && !described.loading ? (
      <TryAgain problem={described.problem} onPress={described.reload} />
    ) : (
      <Text style={[CommonStyles.title, styles.loading]}>Loading...</Text>
    );

  return (
    <>
      <Screen footer={<Button title={t('submit')} disabled={!hasLoaded} onPress={handleSubmit} />}>
        {!hasLoaded && missing}
        {form.sections.map(({ title, fields }, place) => (
          <Section key={place} title={title}>
            {fields.map((field, index) => (
              <EnquiryField key={index} field={field} form={form} />
            ))}
          </Section>
        ))}
      </Screen>
      <GuestVerification verification={verification} onChange={setVerification} />
    </>
  );
}

const styles = StyleSheet.create({ loading: { marginVertical: 'auto', textAlign: 'center', color: colors.textGray } });
