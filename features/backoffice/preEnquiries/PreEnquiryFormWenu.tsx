import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { replace } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import { mobileIn } from '#/core/values/phone';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { Button } from '#/ui/controls/Button';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { useForm } from '#/ui/form/useForm';
import { AddressField } from '#/ui/map/AddressField';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { StoredRecord } from '#/ui/page/StoredRecord';
import { isShown, partyRules } from '../lookups/checks';
import { useDropDowns, usePickClient } from '../lookups/clients';
import { formLookups, useAddressBlock } from '../lookups/useAddressBlock';
import { type PreEnquiryDetails, returnToPreEnquiries, toFields, usePreEnquiry, valuesOf } from './preEnquiry';

/** Records a prospective buyer, or edits one. */
export function PreEnquiryFormWenu({ route }: ScreenProps<'PreEnquiryFormWenu'>) {
  const enquiryId = asText(route.params?.enquiryId);
  const lists = useDropDowns();
  const record = usePreEnquiry(enquiryId);
  const formOf = (stored: PreEnquiryDetails) => <PreEnquiryForm {...{ enquiryId, stored, lists }} />;
  return enquiryId ? (
    <StoredRecord from={record} record={record.reply}>
      {formOf}
    </StoredRecord>
  ) : (
    formOf({})
  );
}

type Props = { enquiryId: string; stored: PreEnquiryDetails; lists: ReturnType<typeof useDropDowns> };

function PreEnquiryForm({ enquiryId, stored, lists }: Props) {
  const clients = listOf(lists.reply?.client_list);
  const states = listOf(lists.reply?.state_list);
  const clientName = asText(stored.contact_person);
  const form = useForm(valuesOf(stored), {
    ...partyRules(states),
    clientId: id => !isShown(id, clientName, clients) && 'Client Name is required.',
  });
  const block = useAddressBlock(form, { choices: states, from: lists }, formLookups);
  const pickClient = usePickClient(form.choice('clientId'), clientName, [form]);

  async function submit() {
    const values = form.check();
    if (!values || !tell(await send('savePreEnquiryDetails', toFields(values, enquiryId)))) return;
    if (!returnToPreEnquiries()) replace('PreSalesEnquiry');
  }

  return (
    <Screen footer={<Button title="Submit" onPress={submit} />}>
      <Section title="Customer Details" folds="open">
        <ChoiceField
          label="Client Name"
          required
          choices={clients}
          from={lists}
          shown={form.values.clientId && clientName}
          {...form.choice('clientId')}
          onChange={pickClient}
        />
        <FloatingTextInput
          label="Phone No."
          required
          keyboardType="number-pad"
          filter={mobileIn}
          {...form.text('mobile')}
        />
        <FloatingTextInput
          label="Email ID"
          keyboardType="email-address"
          autoCapitalize="none"
          {...form.text('email')}
        />
        <FloatingTextInput label="Gst No." {...block.gst} />
      </Section>
      <Section title="Delivery Details" folds="closed">
        <ChoiceField required {...block.state} />
        <ChoiceField {...block.city} />
        <FloatingTextInput {...block.pincode} />
        <AddressField label="Address" {...form.text('address')} />
        <FloatingTextInput label="Remark" {...form.text('remarks')} />
        <ChoiceField label="Tier" choices={listOf(lists.reply?.tier_list)} from={lists} {...form.choice('tierId')} />
      </Section>
    </Screen>
  );
}
