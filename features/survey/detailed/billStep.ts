import { asText, textsOf } from '#/core/values/conversions';
import type { Filter } from '#/core/values/inputFilters';
import { siteCategories } from '#/domain/categories/CategoryTiles';
import { type Choice, choiceOf, choicesOfTexts } from '#/ui/choices/choices';
import type { FieldRow } from '#/ui/form/Fields';
import { whenFailed } from '../wording';
import { isZero, loadedOver, rowsAsJson, rowsIn, type Step, type StepRecord } from './step';

const OTHER = '4';
const orOther = (...texts: string[]) =>
  [...texts, 'Other (Please Specify)'].map((text, index) => ({ id: String(index + 1), text }));

const meterTypes = orOther('3,4-wire, CT-operated', '3,4-wire, Direct-connected', '1-,2-wire');
const accuracyClasses = orOther('1s', '0.5s', '0.2s');
const customerTypes = [3001, 3003, 3002, 3004, 3005].flatMap(id => choiceOf(siteCategories, id) ?? []);

export const loadUnits = [
  { id: '0', text: 'kW' },
  { id: '1', text: 'kVA' },
] as const;

export const billingCycles = [
  { id: '0', text: 'Monthly' },
  { id: '1', text: 'Bi-monthly' },
] as const;

const FIRST_YEAR = 2022;
const thisYear = new Date().getFullYear();
export const billYears = choicesOfTexts(Array.from({ length: thisYear - FIRST_YEAR + 1 }, (_, ago) => thisYear - ago));

const billKeys = ['month', 'year', 'power_consume', 'bill_amount'] as const;

/** A month's bill. What isn't edited goes back in the form in which it came. */
export type Bill = Partial<Record<(typeof billKeys)[number], unknown>>;

const codeAmong = (choices: Choice[], code: unknown) => asText(choiceOf(choices, asText(code))?.id);

const valuesOf = (record: StepRecord | undefined) => ({
  ...textsOf(['distribution_company', 'customer_no', 'other_meter_type', 'other_meter_accuracy'], record),
  ...textsOf(['customer_type', 'sanctioned_load', 'common_meter', 'billing_cycle', 'notes4'], record),
  ...loadedOver({ survey_capacity: '1' }, record),
  meter_type: codeAmong(meterTypes, record?.meter_type),
  meter_accuracy: codeAmong(accuracyClasses, record?.meter_accuracy),
  is_snaction: isZero(record?.is_snaction) ? '0' : '1',
  bills: rowsIn(record?.month_details, 'ElectricityBillDetails') as Bill[],
});

export type BillValues = ReturnType<typeof valuesOf>;

/** No minus, and at most three digits on either side of the point in the first number. */
export const handleOtherMeterAccuracyType: Filter = text => {
  const [, whole = '', fraction = ''] = /(\d+)(?:\.(\d+))?/.exec(text) ?? [];
  return text.includes('-') || whole.length > 3 || fraction.length > 3 ? undefined : text;
};

const chosen = (name: keyof BillValues, label: string, choices: Choice[]) =>
  ({ name, label, title: label, input: 'choice', choices }) as const;

export const meter: FieldRow<BillValues>[] = [
  chosen('meter_type', 'Meter Type', meterTypes),
  { name: 'other_meter_type', label: 'Other Meter Type', when: values => values.meter_type === OTHER },
  chosen('meter_accuracy', 'Meter Accuracy Class', accuracyClasses),
  {
    name: 'other_meter_accuracy',
    label: 'Other Meter Accuracy Class',
    filter: handleOtherMeterAccuracyType,
    when: values => values.meter_accuracy === OTHER,
  },
  chosen('customer_type', 'Type of Customer', customerTypes),
];

export const billStep: Step<BillValues> = {
  number: '4',
  valuesOf,
  // The tariff's fields, from `contract_demand` to `other_rebate`, are asked of nobody.
  order: `proj_id building_id action survey_step billing_cycle month_details notes4 distribution_company customer_no
    meter_type meter_accuracy other_meter_type other_meter_accuracy customer_type sanctioned_load
    contract_demand is_contract fixcharges_upto fixcharges_upto_rs fxbetween1_from fxbetween1_to fxbetween1_to_rs
    fxbetween2_from fxbetween2_to fxbetween2_to_rs fxmorethen fxmorethen_rs eccharges_upto eccharges_upto_rs
    ecbetween1_from ecbetween1_to ecbetween1_to_rs ecbetween2_from ecbetween2_to ecbetween2_to_rs ecmorethen
    fuel_charges electricity_duty other_surcharges1 other_surcharges2 other_rebate
    common_meter survey_capacity is_snaction`,
  encode: ({ bills }) => ({ month_details: rowsAsJson('ElectricityBillDetails', billKeys, bills) }),
  unanswered: ({ billing_cycle }) => !billing_cycle && 'Select Billing Cycle',
  wording: whenFailed,
  next: ({ projectId, permissions, buildingId }) => ({
    screen: 'SiteSurveySummary',
    params: { projectId, permissions, ShowButton: '1', buildingId: String(buildingId) },
  }),
};
