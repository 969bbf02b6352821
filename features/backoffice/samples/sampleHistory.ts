import { t } from '#/core/i18n/translate';
import { textsOf } from '#/core/values/conversions';
import { decimal, stripping } from '#/core/values/inputFilters';
import { mobileIn } from '#/core/values/phone';
import type { Choice } from '#/ui/choices/choices';
import { yesOrNo } from '#/ui/choices/yesOrNo';
import type { FieldRow } from '#/ui/form/Fields';

export const blank = {
  ...textsOf(['buyer', 'mobile', 'email', 'state', 'city', 'time', 'remarks', 'source'], {}),
  ...textsOf(['area', 'bill', 'consumption', 'load', 'capacity', 'loan', 'enhancement'], {}),
  ...textsOf(['branch', 'dealer', 'status', 'reason', 'notes'], {}),
  commonMeter: '0',
  scheme: '2',
};
type Row = FieldRow<typeof blank>;

// Nothing fills these two lists.
export const branches: (Choice & { child?: Choice[] })[] = [];
export const statuses: Choice[] = [];

export const needsReason = (status?: Choice) =>
  ['Lead Lost', 'Not Intrested', 'Not Qualified'].includes(status?.name ?? '');

export const buyerRow: Row = { name: 'buyer', label: 'Buyer Name', required: true, filter: stripping(/[^A-Za-z0-9 ]/) };

export const mobileField = {
  label: t('mobileNumber'),
  required: true,
  keyboardType: 'number-pad',
  filter: mobileIn,
  iconName: 'contacts',
} as const;

export const enquiryRows: Row[] = [
  { name: 'email', label: t('email'), input: 'email' },
  { name: 'state', label: 'State', input: 'fixed', required: true },
  { name: 'city', label: 'City', input: 'fixed' },
  { name: 'time', label: 'Time', input: 'fixed' },
  { name: 'remarks', label: 'Remarks', input: 'fixed' },
  { name: 'source', label: 'Source', input: 'fixed' },
];

export const productTable = {
  columns: [{ title: 'Product Name', wide: true }, { title: 'Quantity (Nos.)' }, { title: 'Quoted Price' }],
  rows: [
    ['Product A', 10, '$100'],
    ['Product B', 5, '$50'],
  ],
};

const figure = { input: 'number', filter: decimal({ leadingPoint: false }) } as const;
const question = { input: 'radio' as const, choices: yesOrNo };
const schemes = [
  { id: '0', text: t('rural') },
  { id: '1', text: t('city') },
  { id: '2', text: t('pmRirorGhar') },
];

export const invoiceRows: Row[] = [
  { name: 'area', label: t('totalRooftopArea'), ...figure },
  { name: 'bill', label: t('averageMonthlyBill'), unitLabel: '(in Rs.)', ...figure },
  { name: 'consumption', label: t('averageEnergyConsumption'), unitLabel: '(in kWh/Month)', ...figure },
  { name: 'load', label: t('contractLoad'), unitLabel: '(in kW)', ...figure },
  { name: 'capacity', label: t('pv_capacity'), unitLabel: '(in kW)', ...figure },
  { name: 'commonMeter', label: 'Common Meter', ...question },
  { name: 'scheme', label: t('scheme'), input: 'radio', choices: schemes },
  { name: 'loan', label: t('needSolarLoan'), ...question },
  { name: 'enhancement', label: t('projectEnhancement'), ...question },
];
