import { StyleSheet, Text, View } from 'react-native';
import { listOf, type ServerList } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell, toast } from '#/core/api/tell';
import { allOf, type ServerRecord, useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { useRights } from '#/core/session/useRights';
import { whileLoading } from '#/core/store/whileLoading';
import { asText } from '#/core/values/conversions';
import { CategoryTiles } from '#/domain/categories/CategoryTiles';
import { ProjectTitle } from '#/domain/projects/ProjectTitle';
import { AddImage } from '#/ui/attachments/AddImage';
import { photo } from '#/ui/attachments/Slots';
import { useAttachments } from '#/ui/attachments/useAttachments';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import type { Choice } from '#/ui/choices/choices';
import { Button } from '#/ui/controls/Button';
import { CallButton } from '#/ui/controls/CallButton';
import { Fields } from '#/ui/form/Fields';
import { ReadOnly } from '#/ui/form/ReadOnly';
import { type Form, useForm } from '#/ui/form/useForm';
import { DetailRow } from '#/ui/page/DetailRow';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { TryAgainBar } from '#/ui/page/states';
import { isRecord, StoredRecord } from '#/ui/page/StoredRecord';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { useClose } from '#/ui/unsaved/useUnsavedWork';
import { CustomImageComponent } from '#/ui/viewers/CustomImageComponent';
import { type CustomerContact, useContact } from './contact';
import {
  addressFields,
  bank,
  type CustomerInfo,
  customerRules,
  type CustomerValues,
  customerValues,
  dates,
  infoFields,
  loan,
  numbers,
  scheme,
} from './customerInfo';
import { ReportMail } from './ReportMail';

type Categories = { data?: { bill_category?: ServerList<Choice> } };
type Discom = Choice & { logo?: string };

/** A project's customer: their contact, their application to the distribution company and their bank record. */
export function CustomerDetail({ route }: ScreenProps<'CustomerDetail'>) {
  const proj_id = String(route.params.PROJECT_ID);
  const { canWrite } = useRights(route.params.permissions);
  const contact = useContact(proj_id);
  const info = useServerRecord<{ result?: CustomerInfo }>('getcustomerinfo', { proj_id });
  const categories = useServerRecord<Categories>('getBillCategory', { state: '4' }, { isList: true }); // the same for every state
  const both =
    isRecord(contact.reply?.result) && isRecord(info.reply?.result)
      ? { contact: contact.reply.result, info: info.reply.result }
      : undefined;
  return (
    <>
      <StoredRecord from={allOf(contact, info)} record={both}>
        {records => <CustomerForm {...{ proj_id, canWrite, categories }} {...records} />}
      </StoredRecord>
      <ReportMail proj_id={proj_id} contact={contact.reply?.result || {}} />
    </>
  );
}

type Props = {
  proj_id: string;
  canWrite: boolean;
  contact: CustomerContact;
  info: CustomerInfo;
  categories: ServerRecord<Categories>;
};

function CustomerForm({ proj_id, canWrite, contact, info, categories }: Props) {
  const form = useForm(customerValues(info, contact), customerRules);
  const files = useAttachments({ cancelled_cheque_image: info.cancelled_cheque_image });
  const close = useClose();
  const discoms = useServerRecord<{ result?: { arrDiscoms?: Discom[] } }>(
    'getdiscomfromstate',
    {
      proj_id,
      state_id: form.values.state_id,
    },
    { isList: true },
  );

  async function save() {
    const values = form.check();
    if (!values) return toast(form.firstError());
    const saved = await whileLoading(
      async () =>
        tell(await send('savecustomerinfo', infoFields(proj_id, values, contact), { files: files.toSend() })) &&
        tell(await send('saveaddressinfo', addressFields(proj_id, contact)), {
          ok: null,
          failed: 'Error saving customer address:',
        }),
    );
    if (saved) close();
  }

  return (
    <Screen footer={canWrite && <Button title={t('submit')} onPress={save} />}>
      <ReadOnly when={!canWrite}>
        <ContactCard contact={contact} form={form} />
        <Section title="Update Customer Information" folds="closed">
          <Fields form={form} rows={numbers} />
          <ChoiceField
            label="Select state"
            title="Select State"
            choices={listOf(info.AllStates)}
            value={form.values.state_id}
            onChange={state_id => form.change({ state_id, discom_id: '' })}
          />
          <ChoiceField
            label="Select Discom"
            title="Select Discom"
            choices={listOf(discoms.reply?.result?.arrDiscoms)}
            from={discoms}
            pictureOf={logoOf}
            {...form.choice('discom_id')}
          />
          <Fields form={form} rows={scheme} />
          <CategoryTiles choices={listOf(categories.reply?.data?.bill_category)} {...form.choice('category')} />
          {categories.problem && <TryAgainBar problem={categories.problem} onPress={categories.reload} />}
          <Fields form={form} rows={dates} />
        </Section>
        <Section title="Add Bank Detail" folds="closed">
          <Fields form={form} rows={bank} />
          <AddImage name="Cancelled Cheque" {...photo} {...files.slot('cancelled_cheque_image')} />
        </Section>
      </ReadOnly>
    </Screen>
  );
}

const logoOf = ({ logo }: Discom) =>
  logo ? <CustomImageComponent source={logo} style={styles.logo} /> : <View style={[styles.logo, styles.noLogo]} />;

function ContactCard({ contact, form }: { contact: CustomerContact; form: Form<CustomerValues> }) {
  const { mobile } = form.values;
  return (
    <Section title="Customer Detail">
      <ProjectTitle name={contact.name} capacity={`(${asText(contact.capacity)} kW)`} id={contact.id} />
      <View>
        <DetailRow
          label="Contact No"
          value={
            <View style={styles.number}>
              <Text style={CommonStyles.regular}>{mobile || '-'}</Text>
              <View style={styles.call}>
                <CallButton phoneNumber={mobile} />
              </View>
            </View>
          }
        />
        <DetailRow label="Email Id" value={contact.email} />
        <DetailRow label="Address" value={contact.address} />
        <DetailRow label="Pincode" value={contact.pincode} />
      </View>
      <Fields form={form} rows={loan} />
    </Section>
  );
}

const styles = StyleSheet.create({
  number: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  call: { marginVertical: -13 }, // a finger's height that takes no more room
  logo: { width: 32, height: 32, borderRadius: 4 },
  noLogo: { backgroundColor: colors.grey },
});
