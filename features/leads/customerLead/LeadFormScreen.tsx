/*
 * Loads the choice lists and, when a lead id is given, the stored lead, then shows one form for
 * both and for enquiries. The form is mounted with its record at hand, because its opening values
 * are worked out once. Late lists only fill gaps in a form without a stored lead. Submitting runs
 * the checks, builds the fields, adds the numbered files and leaves the screen when the call
 * succeeds.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { isOn, isOne } from '#/core/api/flags';
import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { useOnReply } from '#/core/api/useOnReply';
import { type ChangeableRecord, useServerRecord } from '#/core/api/useServerRecord';
import { numberedFiles } from '#/core/files/fileRecord';
import { t } from '#/core/i18n/translate';
import type { ScreenParams, ScreenProps } from '#/core/navigation/screens';
import { useUser } from '#/core/store/useStore';
import { asText, textsOf } from '#/core/values/conversions';
import { CategoryTiles } from '#/domain/categories/CategoryTiles';
import { ROOFTOP } from '#/domain/enquiries/enquiryForm';
import { useStates } from '#/domain/places/useStates';
import { AddImage } from '#/ui/attachments/AddImage';
import { photoOrPdf, Slots } from '#/ui/attachments/Slots';
import { useAttachments } from '#/ui/attachments/useAttachments';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { YES } from '#/ui/choices/yesOrNo';
import { Button } from '#/ui/controls/Button';
import { AreaField, SQUARE_FEET } from '#/ui/form/AreaField';
import { Fields } from '#/ui/form/Fields';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { useForm } from '#/ui/form/useForm';
import { AddressField } from '#/ui/map/AddressField';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { TryAgainBar } from '#/ui/page/states';
import { StoredRecord } from '#/ui/page/StoredRecord';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { useClose } from '#/ui/unsaved/useUnsavedWork';
import { fillUnset } from '../fillUnset';
import { amountIn, NO_LEAD } from '../inputs';
import { LeadNotes } from '../LeadNotes';
import { customer, enhancement, loanDocuments, supply } from './fields';
import { LeadFacts } from './LeadFacts';
import { PlaceFields } from './PlaceFields';
import {
  areaTypeOf,
  type CustomerLeadLists,
  customerLeadRules,
  defaultsOf,
  type LeadDetailRecord,
  leadFormPayload,
  valuesOfEnquiry,
  valuesOfLead,
  valuesOfPlace,
} from './values';

/** A lead in one of these states is shown, but saved no more. */
const closedStatuses = ['convert_enquiry', 'not_qualified'];
/**
 * The same names pick the stored files out of the lead and the files to send, so both sides follow
 * loanDocuments.
 */
const loanSlots = loanDocuments.map(({ name }) => name);

/** The lead form that saves in one call: a new lead, a stored one, or one that starts from an enquiry's facts. */
export function LeadFormScreen({ route }: ScreenProps<'LeadFormScreen'>) {
  // The screen can be opened without params; leadid then becomes an empty text and the new-lead
  // path is taken.
  const params = route.params ?? {};
  const leadid = asText(params.leadid);
  const lists = useServerRecord<CustomerLeadLists>('leadsdropdown', { random: 'aa6co' });
  // Hooks must run on each render in the same order, so the request is held back by its when
  // option and the early return comes after it.
  const stored = useServerRecord<{ result?: LeadDetailRecord }>('leaddetail', { leadid }, { when: leadid !== '' });
  if (!leadid) return <CustomerLeadForm params={params} lists={lists} />;
  return (
    <StoredRecord from={stored} record={stored.reply?.result}>
      {lead => <CustomerLeadForm params={params} lists={lists} stored={lead} />}
    </StoredRecord>
  );
}

type Props = {
  params: NonNullable<ScreenParams['LeadFormScreen']>;
  lists: ChangeableRecord<CustomerLeadLists>;
  /**
   * Absent when the screen was opened without a lead id.
   */
  stored?: LeadDetailRecord;
};

function CustomerLeadForm({ params, lists, stored }: Props) {
  const isFromEnquiry = isOne(params.isFromEnquiry);
  // The enquiry wins over a stored lead: values, files and notes then start without the stored
  // ones. The id and the closed state are still read from stored, so such a save goes to the
  // existing lead.
  const lead = isFromEnquiry ? undefined : stored;
  const isClosed = closedStatuses.includes(asText(stored?.status));
  const takesLoanDocuments = isOn(useUser()?.is_allow_solar_loan_document);

  // Worked out on the first render and kept unchanged, as the unit check in submitLead and the
  // lock on the state both compare against how the form opened.
  const [opened] = useState(() => (isFromEnquiry ? valuesOfEnquiry(params.myleads) : valuesOfLead(lead)));
  const form = useForm(opened, customerLeadRules);
  // A stored lead is left as it is, even where it has gaps. Otherwise the defaults go only into
  // unset fields: an enquiry's category 3002 stays, while its missing source becomes 4.
  useOnReply(lists, reply => lead || fillUnset(form, defaultsOf(reply)));
  const states = useStates();
  // Stored file names take their places first. Their order counts for the bills, whose index is
  // part of the name they are sent under.
  const files = useAttachments({
    ...textsOf(loanSlots, lead as Record<string, unknown> | undefined),
    bills: listOf(lead?.leadDoc).map(({ filename }) => filename),
  });
  const close = useClose();
  // Undefined means the user has not touched the section, which then opens when the lists arrive.
  // After the first tap the user's own choice holds.
  const [customerOpen, setCustomerOpen] = useState<boolean>();
  const { change } = form;

  async function submitLead() {
    const values = form.check();
    // A failed check ends here, with the messages in the form and no call made.
    if (!values) return;
    // Later spreads override earlier ones. A unit changed since opening is turned into its id by
    // areaTypeOf, which has to cope with lists that never came. The rooftop project type steps in
    // only for a wholly new lead without lists, since neither a default nor a stored value is
    // there. The id is added only for a stored lead.
    const fields = {
      ...leadFormPayload(values),
      ...(values.area_type !== opened.area_type && { area_type: areaTypeOf(values.area_type, lists.reply) }),
      ...(!lists.reply && !isFromEnquiry && !lead && { project_type_id: ROOFTOP.id }),
      ...(isFromEnquiry && { inquiry_id: asText(params.inquiry_id), is_proceed: '1' }),
      ...(stored && { id: asText(params.leadid) }),
    };
    // Numbering runs over stored and new bills together: with one stored, the next is
    // leads_image[1].
    const bills = numberedFiles('leads_image', files.list('bills'));
    const outcome = await send('addLead', fields, { files: { ...files.toSend(...loanSlots), ...bills } });
    // A call that did not succeed leaves the form open, so the entries can be sent again.
    if (tell(outcome, { failed: NO_LEAD })) close();
  }

  // Failed lists add a bar for trying again but do not block the form. A closed lead keeps its
  // fields on view and loses only the Submit button. The state is locked by what the form opened
  // with, not by its present value; otherwise a first pick on a stored lead without a state would
  // lock itself at once.
  return (
    <>
      {isClosed && <Text style={[CommonStyles.regularBold, styles.closed]}>{asText(stored?.status_message)}</Text>}
      {lists.problem ? <TryAgainBar problem={lists.problem} onPress={lists.reload} /> : null}
      <Screen footer={!isClosed && <Button title={t('submit')} onPress={submitLead} />}>
        <Section
          title="Customer Information"
          required
          open={customerOpen ?? lists.reply !== undefined}
          onOpenChange={setCustomerOpen}
        >
          <Fields form={form} rows={customer} />
          <AddressField required {...form.text('location')} onPick={place => change(valuesOfPlace(place))} />
          <PlaceFields form={form} states={states} stateLocked={stored !== undefined && opened.state !== ''} />
        </Section>
        <Section title="Technical Details" required folds="closed">
          <CategoryTiles choices={listOf(lists.reply?.category)} {...form.choice('category_id')} />
          <ChoiceField
            label="Project Type"
            choices={listOf(lists.reply?.project_type)}
            from={lists}
            {...form.choice('project_type_id')}
          />
          <AreaField
            label="Total Rooftop Area"
            filter={amountIn}
            {...form.text('area')}
            unit={form.values.area_type}
            shownUnit={SQUARE_FEET}
            onUnitChange={form.set.area_type}
          />
          <Fields form={form} rows={supply} />
          {form.values.loan_required === YES && takesLoanDocuments && <Slots files={files} rows={loanDocuments} />}
          <Fields form={form} rows={enhancement} />
        </Section>
        <LeadFacts form={form} lists={lists} />
        <Card>
          <AddImage name="Add Recent Bills" {...photoOrPdf} {...files.slot('bills', 2)} />
        </Card>
        {listOf(lead?.allnotes).length > 0 && (
          <Card>
            <LeadNotes notes={lead?.allnotes} />
          </Card>
        )}
        <Card>
          <FloatingTextInput label={t('leadNotes')} multiline {...form.text('new_notes')} />
        </Card>
      </Screen>
    </>
  );
}

const styles = StyleSheet.create({
  closed: { padding: 12, textAlign: 'center', color: colors.white, backgroundColor: colors.colorGreen },
});
