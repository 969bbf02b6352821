import type { ServerList } from '#/core/api/listOf';
import { t } from '#/core/i18n/translate';
import { rounded } from '#/core/values/amounts';
import { asNumber, numberIn, textsOf } from '#/core/values/conversions';
import { parseDay } from '#/core/values/dates';
import type { FieldRow } from '#/ui/form/Fields';
import { answersOf, toSave, yesOrNo } from './report';

// What is saved, in the order in which it goes out.
const saved = [
  'at_place',
  'of_capacity',
  'sr_no',
  'date_of_commissioning',
  'service_period_from',
  'service_period_to',
  'date_of_report',
  'consumer_name',
  'consumer_no',
  'consumer_address',
  'system_capacity',
  'rating',
  'dust_cleaning_spv_panel',
  'interconnection_of_module',
  'fuse_of_distribution_box',
  'problems_faced',
  'diagnosis_details',
  'system_satisfaction',
  'satisfaction_no_reason',
  'last_quarter_reading',
  'present_quarter_reading',
  'meter_last_quarter',
  'meter_present_quarter',
  'inverter_last_quarter',
  'inverter_present_quarter',
  'name_consumer',
  'name_technician',
  'date',
] as const;
const shown = [...saved, 'supplied_by'] as const;
const answers = ['system_satisfaction'] as const;

type Name = (typeof shown)[number];

/** A report as the server has it. Its files are addresses; there may be several stamps. */
export type GedaRecord = { [Key in Name]?: unknown } & {
  meter_difference?: string | number | null;
  consumer_signature?: string | null;
  technician_signature?: string | null;
  rubber_stamp?: string | ServerList<string>;
};

export type GedaValues = Record<Name, string>;

export const gedaValues = (record: GedaRecord): GedaValues => ({
  ...textsOf(shown, record),
  ...answersOf(answers, record),
});

export const toFields = (project: string | number, values: GedaValues) => ({
  project_id: String(project),
  ...toSave(saved, answers, values),
});

/** The sections that fold, down to the difficulties. */
export const sections: { title: string; rows: FieldRow<GedaValues>[] }[] = [
  {
    title: t('detailsOfPhotovoltaic'),
    rows: [
      { name: 'at_place', label: t('city') },
      { name: 'of_capacity', label: t('dcCapacity'), input: 'number', unit: 'kW' },
      { name: 'sr_no', label: t('srNo'), input: 'number' },
      { name: 'supplied_by', label: t('suppliedBy'), input: 'fixed' },
      { name: 'date_of_commissioning', label: 'Date of Commissioning', input: 'date' },
      { name: 'service_period_from', label: 'Servicing Period From Date', input: 'date' },
      { name: 'service_period_to', label: 'Servicing Period To Date', input: 'date' },
      { name: 'date_of_report', label: 'Date of this report', input: 'date' },
    ],
  },
  {
    title: t('userProfile'),
    rows: [
      { name: 'consumer_name', label: t('nameOfConsumer') },
      { name: 'consumer_no', label: t('consumerNumber') },
      { name: 'consumer_address', label: t('address'), input: 'address' },
    ],
  },
  {
    title: t('technicalDetails'),
    rows: [
      { name: 'system_capacity', label: t('systemCapacity'), input: 'number' },
      { name: 'rating', label: t('inverterRating'), input: 'number' },
    ],
  },
  {
    title: t('checkOfTheSystem'),
    rows: [
      { name: 'dust_cleaning_spv_panel', label: t('cleaningDustfromSPV'), input: 'notes' },
      { name: 'interconnection_of_module', label: t('interconnectionModules'), input: 'notes' },
      { name: 'fuse_of_distribution_box', label: t('fuseDistribution'), input: 'notes' },
    ],
  },
];

export const difficulties: FieldRow<GedaValues>[] = [
  { name: 'problems_faced', label: t('difficultiesFaced'), input: 'notes' },
  { name: 'diagnosis_details', label: t('diagnosisDetails'), input: 'notes' },
  { name: 'system_satisfaction', label: t('isSystemWorkingSatisfactory'), ...yesOrNo },
  { name: 'satisfaction_no_reason', label: t('ifNoPleaseGiveReason'), input: 'notes' },
];

export const readingDates: FieldRow<GedaValues>[] = [
  { name: 'last_quarter_reading', label: t('lastQuarterReadingDate'), input: 'date' },
  { name: 'present_quarter_reading', label: t('presentQuarterReadingDate'), input: 'date' },
];

export const solarMeter: FieldRow<GedaValues>[] = [
  { name: 'meter_last_quarter', label: t('lastQuarterReading'), input: 'number' },
  { name: 'meter_present_quarter', label: t('presentQuarterReading'), input: 'number' },
];

export const inverter: FieldRow<GedaValues>[] = [
  { name: 'inverter_last_quarter', label: t('lastQuarterReading'), input: 'number' },
  { name: 'inverter_present_quarter', label: t('presentQuarterReading'), input: 'number' },
];

const DAY = 24 * 60 * 60 * 1000;

/** What was generated between two readings; nothing before both are numbers. */
export function difference(last: string, present: string) {
  const [from, to] = [numberIn(last), numberIn(present)];
  return from === undefined || to === undefined ? undefined : String(rounded(to - from));
}

/** Capacity utilisation: the share of what the plant would generate at full power day and night, in percent. */
export function utilisation(kWh: string | undefined, values: GedaValues) {
  const time = Number(parseDay(values.present_quarter_reading)) - Number(parseDay(values.last_quarter_reading));
  const most = asNumber(values.system_capacity) * 24 * Math.round(time / DAY);
  return kWh && most > 0 ? String(rounded((100 * Number(kWh)) / most)) : undefined;
}
