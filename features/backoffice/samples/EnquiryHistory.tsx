import { listOf } from '#/core/api/listOf';
import { t } from '#/core/i18n/translate';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { choiceOf } from '#/ui/choices/choices';
import { Button } from '#/ui/controls/Button';
import { Fields } from '#/ui/form/Fields';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { useForm } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { Block } from '../Block';
import { Table } from '../Table';
import {
  blank,
  branches,
  buyerRow,
  enquiryRows,
  invoiceRows,
  mobileField,
  needsReason,
  productTable,
  statuses,
} from './sampleHistory';

/** A mock-up of an enquiry's history as a form. It loads nothing and saves nothing. */
export function EnquiryHistory() {
  const form = useForm(blank);
  const dealers = listOf(choiceOf(branches, form.values.branch)?.child);

  return (
    <Screen footer={<Button title={t('submit')} onPress={() => {}} />}>
      <Section title="Enquiry Details" required folds="open">
        <Fields form={form} rows={[buyerRow]} />
        <FloatingTextInput {...mobileField} {...form.text('mobile')} />
        <Fields form={form} rows={enquiryRows} />
        <Table quiet {...productTable} />
      </Section>
      <Section title="PI Detail" required folds="closed">
        {productTable.rows.map(([product]) => (
          <Block key={product}>{null}</Block>
        ))}
        <Fields form={form} rows={invoiceRows} />
      </Section>
      <Section title={t('leadInformation')} required folds="closed">
        <ChoiceField
          label={t('Branch')}
          required
          choices={branches}
          value={form.values.branch}
          onChange={branch => form.change({ branch, dealer: '' })}
        />
        {dealers.length > 0 && (
          <ChoiceField label={t('dealer')} required choices={dealers} {...form.choice('dealer')} />
        )}
      </Section>
      <Card>
        <ChoiceField
          label={t('Status')}
          required
          choices={statuses}
          value={form.values.status}
          onChange={(status, picked) => form.change({ status, ...(!needsReason(picked) && { reason: '' }) })}
        />
        {needsReason(choiceOf(statuses, form.values.status)) && (
          <FloatingTextInput label={t('reason')} {...form.text('reason')} />
        )}
      </Card>
      <Card>
        <FloatingTextInput label={t('leadNotes')} multiline {...form.text('notes')} />
      </Card>
    </Screen>
  );
}
