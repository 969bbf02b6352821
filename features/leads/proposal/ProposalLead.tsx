import { StyleSheet } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell, toast } from '#/core/api/tell';
import { useOnReply } from '#/core/api/useOnReply';
import { useServerRecord } from '#/core/api/useServerRecord';
import { downloadReport } from '#/core/files/documents';
import type { ScreenProps } from '#/core/navigation/screens';
import { useRights } from '#/core/session/useRights';
import { asText } from '#/core/values/conversions';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { CustomCheckBox } from '#/ui/choices/CustomCheckBox';
import { Button } from '#/ui/controls/Button';
import { type FieldRow, Fields } from '#/ui/form/Fields';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { ReadOnly } from '#/ui/form/ReadOnly';
import { useForm } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { FigureRow } from '#/ui/page/FigureRow';
import { HeaderButton } from '#/ui/page/HeaderButton';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { SideBySide } from '#/ui/page/SideBySide';
import { StoredRecord } from '#/ui/page/StoredRecord';
import { useHeader } from '#/ui/page/useHeader';
import { ExtraItems } from './ExtraItems';
import { Makes } from './Makes';
import {
  decimalIn,
  discountIn,
  finalNetPayableCalculation,
  formatNumberAsCurrency,
  type LeadProposal,
  type ProposalValues,
  proposalValues,
  toFields,
} from './proposal';

type Rows = FieldRow<ProposalValues>[];

const facts = [
  ['Project Name', 'project_name'],
  ['Common Meter', 'common_meter'],
  ['Lead Enhancement', 'lead_enhancement'],
  ['Estimated Cost (in ₹)', 'estimated_cost'],
  ['Subsidy (in ₹)', 'subsidy'],
  ['Project DC Capacity (in kW)', 'dc_capacity'],
] as const;

const number = { input: 'number', filter: decimalIn } as const;
const capacity: Rows = [{ name: 'pv_ac_capacity', label: 'Project AC Capacity (in kW)', ...number }];
const warranty: Rows = [
  { name: 'module_output_warranty', label: 'Module Output Warranty (in Years)', ...number },
  { name: 'manufacturing_defects_warranty', label: 'Manufacturing Defects Warranty (in Years)', ...number },
  { name: 'inverter_warranty', label: 'Inverter Warranty (in Years)', ...number },
  { name: 'performance_description', label: 'SPV Modules (for performance) Description', input: 'notes' },
];
const terms: Rows = [{ name: 'payment_terms', label: 'Payment Terms Description', input: 'notes' }];
const notes: Rows = [{ name: 'important_notes', label: 'Important Notes', input: 'notes' }];

/** The priced offer for a lead. Its download is the proposal as last saved. */
export function ProposalLead({ route }: ScreenProps<'ProposalLead'>) {
  const lead_id = asText(route.params.lead_id);
  const { canWrite } = useRights(route.params.permissions);
  const proposal = useServerRecord<{ msg?: string; result?: LeadProposal }>('leadsProposalData', { lead_id });
  useOnReply(proposal, ({ msg }) => toast(msg));

  const download = () => void downloadReport('downloadLeadProposal', { lead_id }, `lead_proposal_${lead_id}.pdf`);
  useHeader({ right: <HeaderButton icon="download" label="Download proposal" onPress={download} /> });

  return (
    <StoredRecord from={proposal} record={proposal.reply?.result}>
      {stored => <ProposalForm {...{ lead_id, stored, canWrite }} />}
    </StoredRecord>
  );
}

function ProposalForm({ lead_id, stored, canWrite }: { lead_id: string; stored: LeadProposal; canWrite: boolean }) {
  const form = useForm(proposalValues(stored));
  const { values, set, change } = form;
  const { total, discount, netPayable } = finalNetPayableCalculation(stored.information?.cost_after_subsidy, values);
  const save = async () => tell(await send('leadsProposalSave', toFields(lead_id, values, discount)));

  return (
    <ReadOnly when={!canWrite}>
      <Screen footer={canWrite && <Button title="Save" onPress={save} />}>
        <Card style={styles.fields}>
          {facts.map(([label, field]) => (
            <FigureRow key={field} label={label} value={asText(stored.information?.[field] || '-')} />
          ))}
          <Fields form={form} rows={capacity} />
        </Card>
        <Section title="Warranty">
          <Fields form={form} rows={warranty} />
        </Section>
        <Section title="Payment Terms">
          <Fields form={form} rows={terms} />
        </Section>
        <ExtraItems items={values.items} onChange={set.items} />
        <Makes
          lead_id={lead_id}
          type="module"
          offered={stored.module_make}
          chosen={values.module}
          onChange={set.module}
        />
        <Makes
          lead_id={lead_id}
          type="inverter"
          offered={stored.inverter_make}
          chosen={values.inverter}
          onChange={set.inverter}
        />
        <Card style={styles.fields}>
          <FigureRow label="Total Estimation Cost" value={formatNumberAsCurrency(total)} />
          <SideBySide>
            <FloatingTextInput
              label="Discount"
              keyboardType="numeric"
              filter={discountIn(values.discountType)}
              {...form.text('discount')}
            />
            <ChoiceField
              label="Discount Type"
              required
              choices={listOf(stored.discount_type)}
              shown="Rs."
              value={values.discountType}
              onChange={discountType => change({ discountType, discount: '' })}
            />
          </SideBySide>
          <FigureRow label="Discount" value={formatNumberAsCurrency(discount)} />
          <FigureRow label="Net Payable" value={formatNumberAsCurrency(netPayable)} bold />
          <Fields form={form} rows={notes} />
          <CustomCheckBox
            title="Send Email To Customer"
            checked={values.sendEmail}
            onPress={() => set.sendEmail(!values.sendEmail)}
          />
        </Card>
      </Screen>
    </ReadOnly>
  );
}

const styles = StyleSheet.create({ fields: { gap: 8 } });
