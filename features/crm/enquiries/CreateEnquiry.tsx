import { isOn } from '#/core/api/flags';
import { listOf, type ServerList } from '#/core/api/listOf';
import { type ServerRecord, useServerRecord } from '#/core/api/useServerRecord';
import type { AddressRecord } from '#/core/geo/addressRecord';
import { t } from '#/core/i18n/translate';
import { isPro } from '#/core/session/isPro';
import { useUser } from '#/core/store/useStore';
import { asText } from '#/core/values/conversions';
import { decimal } from '#/core/values/inputFilters';
import { EmailVerification } from '#/core/values/validators';
import { createEnquiry, ROOFTOP } from '#/domain/enquiries/enquiryForm';
import { AddImage } from '#/ui/attachments/AddImage';
import { useAttachments } from '#/ui/attachments/useAttachments';
import { ChipChoice } from '#/ui/choices/ChipChoice';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { type Choice, choiceOf, choicesOfTexts } from '#/ui/choices/choices';
import { RadioChoice } from '#/ui/choices/RadioChoice';
import { Button } from '#/ui/controls/Button';
import { AreaField } from '#/ui/form/AreaField';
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

type Lists = Partial<Record<'priority' | 'source_lead' | 'category' | 'project_type', ServerList<Choice>>>;

const yesOrNo = choicesOfTexts(['Yes', 'No']);
const amountIn = decimal({ places: Infinity });

/** The short form for a new enquiry, on one page. */
export function CreateEnquiry() {
  const user = useUser();
  const lists = useServerRecord<Lists>('createEnquiryDropdown', { random: 'XYZ' }, { okWhen: 'lists' });
  const form = useForm(newEnquiry, enquiryRules);
  const files = useAttachments(noFiles);
  const close = useClose();
  const asksForDocuments = form.values.loan === 'Yes' && isOn(user?.is_allow_solar_loan_document);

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
      <Section title="Need Solar Loan ?">
        <RadioChoice choices={yesOrNo} {...form.choice('loan')} />
        {asksForDocuments &&
          loanDocuments.map(([slot, name]) => (
            <AddImage key={slot} name={name} cameraEnabled galleryEnabled {...files.slot(slot)} />
          ))}
      </Section>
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

function AdditionalInformation({ form, lists }: { form: Form<EnquiryValues>; lists: ServerRecord<Lists> }) {
  const sources = listOf(lists.reply?.source_lead);

  function typeEmail(text: string) {
    form.set.email(text);
    form.setError('email', !(text && EmailVerification(text)) && 'Invalid Email');
  }

  const takePlace = ({ formattedAddress, latitude, longitude }: AddressRecord) =>
    form.change({ address: formattedAddress, latitude: asText(latitude), longitude: asText(longitude) });

  return (
    <Section title={t('additionalInfo')} folds="closed">
      <FloatingTextInput
        label={t('email')}
        keyboardType="email-address"
        autoCapitalize="none"
        {...form.text('email')}
        onChangeText={typeEmail}
      />
      <AddressField unfiltered onPick={takePlace} {...form.text('address')} />
      <FloatingTextInput
        label="Monthly Bill (in ₹)"
        keyboardType="numeric"
        filter={amountIn}
        {...form.text('monthlyBill')}
      />
      <AreaField
        label="Area of the Roof Top"
        filter={amountIn}
        {...form.text('area')}
        unit={form.values.areaUnit}
        onUnitChange={form.set.areaUnit}
      />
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
