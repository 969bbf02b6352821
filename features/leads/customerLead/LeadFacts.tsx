/*
 * Draws the source, branch, dealer and status choices of a lead and writes each pick into the form
 * passed in; it keeps no state of its own. The choices come from the server's lists, so they are
 * empty until a reply is there. Branch and status also decide what else appears: the dealer field
 * and the reason field.
 */
import { StyleSheet } from 'react-native';
import { listOf } from '#/core/api/listOf';
import type { ServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { type Choice, choiceOf, textOf } from '#/ui/choices/choices';
import { Fields } from '#/ui/form/Fields';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { Card } from '#/ui/page/Card';
import { Section } from '#/ui/page/Section';
import { asksReason, otherSource } from './fields';
import type { CustomerLeadForm, CustomerLeadLists } from './values';

/** Where a lead came from, who looks after it, and how it stands. */
export function LeadFacts({ form, lists }: { form: CustomerLeadForm; lists: ServerRecord<CustomerLeadLists> }) {
  const { values, change } = form;
  const branches = listOf(lists.reply?.branchList);
  // Dealers are nested under their branch as child and are found through dealersOf. With no
  // matching branch the list is empty and the Dealer field stays away.
  const dealers = listOf(choiceOf(branches, values.dealersOf)?.child);

  function pickStatus(status: string, choice: Choice) {
    const status_name = textOf(choice);
    // Spreading false adds nothing, so a typed reason survives only a move to a status that asks
    // for one. Going from Lead Lost to In Progress empties status_archived.
    change({ status, status_name, ...(!asksReason(status_name) && { status_archived: '' }) });
  }

  // A branch pick empties dealer_id in the same change, because the earlier dealer may not belong
  // to the new branch and would otherwise still be sent.
  return (
    <>
      <Section title={t('leadInformation')} required folds="closed">
        <ChoiceField
          label="Source"
          required
          choices={listOf(lists.reply?.source_lead)}
          from={lists}
          shown={values.source_lead_name}
          {...form.choice('source_lead')}
        />
        <Fields form={form} rows={otherSource} />
        <ChoiceField
          label="Branch"
          required
          choices={branches}
          from={lists}
          shown={values.branch_name}
          value={values.branch_id}
          onChange={id => change({ branch_id: id, dealersOf: id, dealer_id: '' })}
        />
        {dealers.length > 0 && <ChoiceField label="Dealer" choices={dealers} {...form.choice('dealer_id')} />}
      </Section>
      <Card style={styles.fields}>
        <ChoiceField
          label="Status"
          required
          choices={listOf(lists.reply?.status_lead)}
          from={lists}
          shown={values.status_name}
          value={values.status}
          onChange={pickStatus}
        />
        {asksReason(values.status_name) && <FloatingTextInput label="Reason" {...form.text('status_archived')} />}
      </Card>
    </>
  );
}

const styles = StyleSheet.create({ fields: { gap: 8 } });
