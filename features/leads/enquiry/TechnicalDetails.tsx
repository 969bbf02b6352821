import { ROOFTOP } from '#/domain/enquiries/enquiryForm';
import { RoofAreaField } from '#/domain/enquiries/RoofAreaField';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { type FieldRow, Fields } from '#/ui/form/Fields';
import { Section } from '#/ui/page/Section';
import { amountIn, lettersAndDigits } from '../inputs';
import type { Location } from './useLocation';
import type { LeadForm, LeadFormState } from './values';

const amount = { input: 'number', filter: amountIn } as const;

const supply: FieldRow<LeadFormState>[] = [
  { name: 'contractLoad', label: 'Contract Load', unitLabel: '(in kW)', ...amount },
  { name: 'monthlyBill', label: 'Monthly Bill (in ₹)', ...amount },
  { name: 'consumption', label: 'Average Energy Consumption', unitLabel: '(in kWh/Month)', ...amount },
  { name: 'acCapacity', label: 'PV AC Capapacity', unitLabel: '(in kW)', ...amount },
];

const offRoof = ({ projectType }: LeadFormState) => projectType !== ROOFTOP.id;

/** The levels as per the bill ("B") or the plant ("P"). */
const voltages = (of: 'B' | 'P') =>
  [' LT ', '11kv', '22kv', '33kv', '66kv'].map(name => ({ id: `${name.trim()}_${of}`, name }));

const connection: FieldRow<LeadFormState>[] = [
  { name: 'distance', label: 'Distance From Transformer', unitLabel: 'in meters', ...amount, when: offRoof },
  {
    name: 'billVoltage',
    label: 'Volatge level as per electricity bill',
    input: 'chips',
    choices: voltages('B'),
    when: offRoof,
  },
  {
    name: 'plantVoltage',
    label: 'Volatge level as per solar power plant',
    input: 'chips',
    choices: voltages('P'),
    when: offRoof,
  },
  { name: 'consumerNumber', label: 'Consumer No', filter: lettersAndDigits },
];

/** The customer's supply and roof. All of it may stay empty. */
export function TechnicalDetails({ form, discom }: { form: LeadForm; discom: Location['discom'] }) {
  return (
    <Section title="Technical Details/Site Details" folds="closed">
      <Fields form={form} rows={supply} />
      <RoofAreaField form={form} filter={amountIn} />
      <Fields form={form} rows={connection} />
      {form.values.stateId !== '' && <ChoiceField {...discom} />}
    </Section>
  );
}
