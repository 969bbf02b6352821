import { listOf, type ServerList } from '#/core/api/listOf';
import type { ServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import { textsOf } from '#/core/values/conversions';
import type { Choice } from '#/ui/choices/choices';
import type { FieldRow } from '#/ui/form/Fields';
import { answersOf, toSave, yesOrNo } from './report';

// What is saved, in the order in which it goes out.
const saved = [
  'date_of_installation',
  'date_of_inspection',
  'serving_period_from',
  'serving_period_to',
  'beneficiary_name',
  'beneficiary_address',
  'beneficiary_mobile_no',
  'beneficiary_application_no',
  'module_capacity',
  'module_serial_number',
  'module_make',
  'ac_submersible_pump_make',
  'ac_submersible_pump_serial_number',
  'correct_inclination_orientation',
  'cleaning_of_dust',
  'interconnection_of_modules',
  'fuse_of_charge_controller',
  'difficulties_in_operation',
  'diagnosis_details',
  'date_on_which_system_was_last_attended',
  'remarks',
] as const;
const shown = [...saved, 'supplied_by', 'loan_number'] as const;
const answers = [
  'correct_inclination_orientation',
  'cleaning_of_dust',
  'interconnection_of_modules',
  'fuse_of_charge_controller',
] as const;

type Name = (typeof shown)[number];

/** A report as the server has it: the make by its id, the signature by its address. */
export type KusumRecord = { [Key in Name]?: unknown } & {
  module_make_id?: string | number | null;
  beneficiary_signature?: string | null;
};

export type Makes = ServerRecord<{ data?: ServerList<Choice> }>;

type KusumValues = Record<Name, string>;

export const kusumValues = (record: KusumRecord): KusumValues => ({
  ...textsOf(shown, { ...record, module_make: record.module_make_id }),
  ...answersOf(answers, record),
});

export const toFields = (project: string | number, values: KusumValues) => ({
  project_id: String(project),
  ...toSave(saved, answers, values),
});

/** An empty number passes. One of the contacts may have too many digits. */
const mobileProblem = (number: string) => number !== '' && number.length !== 10 && 'Enter valid 10-digit Mobile Number';

export const installation: FieldRow<KusumValues>[] = [
  { name: 'supplied_by', label: t('suppliedBy'), input: 'fixed' },
  { name: 'date_of_installation', label: t('dateOfInstallation'), input: 'date' },
  { name: 'date_of_inspection', label: t('dateOfInspection'), input: 'date' },
  { name: 'serving_period_from', label: 'Servicing Period From Date', input: 'date' },
  { name: 'serving_period_to', label: 'Servicing Period To Date', input: 'date' },
  { name: 'loan_number', label: 'Loan No.', input: 'fixed' },
];

export const beneficiary: FieldRow<KusumValues>[] = [
  { name: 'beneficiary_name', label: t('name') },
  { name: 'beneficiary_address', label: t('address'), input: 'address' },
  { name: 'beneficiary_mobile_no', label: t('mobileNumber'), input: 'mobile', countryCode: true, rule: mobileProblem },
  { name: 'beneficiary_application_no', label: t('applicationNo'), input: 'number' },
];

// Makes and serial numbers hold letters, too.
export const technical = (makes: Makes): FieldRow<KusumValues>[] => [
  { name: 'module_serial_number', label: t('moduleSrNo') },
  {
    name: 'module_make',
    label: 'Make',
    input: 'choice',
    title: t('selectMake'),
    choices: listOf(makes.reply?.data),
    from: makes,
  },
  { name: 'module_capacity', label: t('moduleCapacity'), input: 'number', unit: 'Wp' },
  { name: 'ac_submersible_pump_make', label: t('acSubmersibleMake') },
  { name: 'ac_submersible_pump_serial_number', label: t('acSubmersibleSerial') },
];

export const checks: FieldRow<KusumValues>[] = [
  { name: 'correct_inclination_orientation', label: t('correctInclination'), ...yesOrNo },
  { name: 'cleaning_of_dust', label: t('cleaningOfDustFromSPV'), ...yesOrNo },
  { name: 'interconnection_of_modules', label: t('interconnectionOfModules'), ...yesOrNo },
  { name: 'fuse_of_charge_controller', label: t('fuseOfCharge'), ...yesOrNo },
];

export const findings: FieldRow<KusumValues>[] = [
  { name: 'difficulties_in_operation', label: t('problemFasedOperation'), input: 'notes' },
  { name: 'diagnosis_details', label: t('diagnosisDetailsAction'), input: 'notes' },
  { name: 'date_on_which_system_was_last_attended', label: t('dateSystemLastAttended'), input: 'date' },
  { name: 'remarks', label: t('remarks'), input: 'notes' },
];
