import { isOn } from '#/core/api/flags';
import { listOf } from '#/core/api/listOf';
import { t } from '#/core/i18n/translate';
import { isPro } from '#/core/session/isPro';
import { useUser } from '#/core/store/useStore';
import { decimal } from '#/core/values/inputFilters';
import { EmailVerification } from '#/core/values/validators';
import { createEnquiry, ROOFTOP, siteAt } from '#/domain/enquiries/enquiryForm';
import { RoofAreaField } from '#/domain/enquiries/RoofAreaField';
import { type EnquiryLists, useEnquiryLists } from '#/domain/enquiries/useEnquiryLists';
import { AddImage } from '#/ui/attachments/AddImage';
import { Slots } from '#/ui/attachments/Slots';
import { useAttachments } from '#/ui/attachments/useAttachments';
import { ChipChoice } from '#/ui/choices/ChipChoice';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { choiceOf } from '#/ui/choices/choices';
import { RadioChoice } from '#/ui/choices/RadioChoice';
import { YES, yesOrNo } from '#/ui/choices/yesOrNo';
import { Button } from '#/ui/controls/Button';
import { type FieldRow, Fields } from '#/ui/form/Fields';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { type Form, useForm } from '#/ui/form/useForm';
import { AddressField } from '#/ui/map/AddressField';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { TryAgainBar } from '#/ui/page/states';
import { useClose } from '#/ui/unsaved/useUnsavedWork';
import { CustomerCard } from './CustomerCard';
import { enquiryRules, type EnquiryValues, loanDocuments, newEnquiry, noFiles, toFields } from './newEnquiry';

const amountIn = decimal({ places: Infinity });

const email: FieldRow<EnquiryValues>[] = [
  {
    name: 'email',
    label: t('email'),
    input: 'email',
    warning: text => !(text && EmailVerification(text)) && 'Invalid Email',
  },
];

/** The short form for a new enquiry, on one page. */
export function CreateEnquiry() {
  const user = useUser();
  const lists = useEnquiryLists();
  const form = useForm(newEnquiry, enquiryRules);
  const files = useAttachments(noFiles);
  const close = useClose();
  const asksForDocuments = form.values.loan === YES && isOn(user?.is_allow_solar_loan_document);

  async function create() {
    const values = form.check();
    if (values && (await createEnquiry(toFields(values), files.toSend(), 'Enquiry Created'))) close();
  }

  return (
    <Screen footer={<Button title={t('create')} onPress={create} />}>
      {lists.problem ? <TryAgainBar problem={lists.problem} onPress={lists.reload} /> : null}
      <CustomerCard form={form} />
      {isPro(user) && (
        <Card>
          <ChipChoice label={t('priority')} choices={listOf(lists.reply?.priority)} {...form.choice('priority')} />
        </Card>
      )}
      <Card>
        <RadioChoice label="Need Solar Loan ?" choices={yesOrNo} {...form.choice('loan')} />
        {asksForDocuments && <Slots files={files} rows={loanDocuments} />}
      </Card>
      <Card>
        <AddImage name={t('VisitingCard')} cameraEnabled galleryEnabled {...files.slot('visiting_card')} />
      </Card>
      <AdditionalInformation form={form} lists={lists} />
      <Card>
        <FloatingTextInput label={t('remarks')} multiline {...form.text('remarks')} />
      </Card>
    </Screen>
  );
}

function AdditionalInformation({ form, lists }: { form: Form<EnquiryValues>; lists: EnquiryLists }) {
  const sources = listOf(lists.reply?.source_lead);

  return (
    <Section title={t('additionalInfo')} folds="closed">
      <Fields form={form} rows={email} />
      <AddressField unfiltered onPick={place => form.change(siteAt(place))} {...form.text('address')} />
      <FloatingTextInput
        label="Monthly Bill (in ₹)"
        keyboardType="numeric"
        filter={amountIn}
        {...form.text('monthlyBill')}
      />
      <RoofAreaField form={form} filter={amountIn} />
      <ChoiceField label="Source" title="Source" choices={sources} from={lists} {...form.choice('source')} />
      {choiceOf(sources, form.values.source)?.name === 'Other' && (
        <FloatingTextInput label="Enter Source" {...form.text('otherSource')} />
      )}
      <ChoiceField
        label="Category"
        title="Category"
        choices={listOf(lists.reply?.category)}
        from={lists}
        {...form.choice('category')}
      />
      <ChoiceField
        label="Project Type"
        title="ProjectType"
        choices={listOf(lists.reply?.project_type)}
        shown={ROOFTOP.name}
        from={lists}
        {...form.choice('projectType')}
      />
    </Section>
  );
}
