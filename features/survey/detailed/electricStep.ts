import { asText, textsOf } from '#/core/values/conversions';
import { handleNumberChangeDecimal } from '#/core/values/inputFilters';
import { choicesOfTexts } from '#/ui/choices/choices';
import type { FieldRow } from '#/ui/form/Fields';
import { phaseLevelOf, phaseOf } from '../fields/choices';
import { isZero, loadedOver, rowsAsJson, rowsIn, type Step, type StepRecord } from './step';

const readingKeys = [
  'r_phase',
  'r_phase_ry',
  'r_phase_rn',
  'b_phase',
  'b_phase_bn',
  'b_phase_rb',
  'y_phase',
  'y_phase_yb',
  'y_phase_yn',
] as const;
const machineKeys = ['kva', 'hours'] as const;

export type ReadingKey = (typeof readingKeys)[number];
export type MachineKey = (typeof machineKeys)[number];

export const noReading = textsOf(readingKeys, {});

type Reading = [key: ReadingKey, label: string, unit: 'Amp' | 'V'];

/** The lines of one row of readings. A row keeps all nine values, whichever are shown. */
export const threePhaseLines: Reading[][] = [
  [
    ['r_phase', 'R-Phase', 'Amp'],
    ['r_phase_ry', 'RY', 'V'],
    ['r_phase_rn', 'RN', 'V'],
  ],
  [
    ['y_phase', 'Y-Phase', 'Amp'],
    ['y_phase_yb', 'YB', 'V'],
    ['y_phase_yn', 'YN', 'V'],
  ],
  [
    ['b_phase', 'B-Phase', 'Amp'],
    ['b_phase_rb', 'RB', 'V'],
    ['b_phase_bn', 'BN', 'V'],
  ],
];
export const singlePhaseLines: Reading[][] = [
  [
    ['r_phase', 'Phase', 'Amp'],
    ['r_phase_rn', 'Phase-N', 'V'],
  ],
];

/** Loaded rows as texts, each with the keys that it came with. */
const typedRows = <Key extends string>(rows: Record<string, unknown>[], keys: readonly Key[]) =>
  rows.map(
    row =>
      Object.fromEntries(keys.filter(key => key in row).map(key => [key, asText(row[key])])) as Partial<
        Record<Key, string>
      >,
  );

const valuesOf = (record: StepRecord | undefined) => ({
  ...textsOf(
    ['measured_frequency', 'critical_load', 'avg_diesel_consumption', 'approx_power_consumed', 'notes3'],
    record,
  ),
  ...loadedOver({ working_day_week: '1' }, record),
  phase: phaseOf(record?.voltage_pahse_level) as string,
  readings: typedRows(rowsIn(record?.reading_details, 'ReadingDetails'), readingKeys),
  hasGenset: Boolean(record?.genset_details),
  gensets: typedRows(rowsIn(record?.genset_details, 'GensetDetails'), machineKeys),
  hasInverter: Boolean(record?.inverter_details),
  inverters: typedRows(rowsIn(record?.inverter_details, 'InverterDetails'), machineKeys),
  loadSide: record !== undefined && !isZero(record.mcb_load),
  solarSide: record !== undefined && !isZero(record.mcb_solar),
});

export type ElectricValues = ReturnType<typeof valuesOf>;

export const loads: FieldRow<ElectricValues>[] = [
  {
    name: 'measured_frequency',
    label: 'Measured Frequency (in kW)',
    input: 'number',
    filter: handleNumberChangeDecimal,
  },
  { name: 'critical_load', label: 'Critical Load (in kW)', input: 'number', filter: handleNumberChangeDecimal },
];

export const daytimeShares = [
  { id: '25', text: '0-25' },
  { id: '50', text: '26-50' },
  { id: '75', text: '51-75' },
  { id: '100', text: '76-100' },
];

export const workingDays = choicesOfTexts([1, 2, 3, 4, 5, 6, 7]);

export const electricStep: Step<ElectricValues> = {
  number: '3',
  valuesOf,
  order: `proj_id building_id survey_step submit voltage_pahse_level measured_frequency avg_diesel_consumption
    critical_load approx_power_consumed working_day_week notes3 reading_details genset_details inverter_details
    single_phase mcb_load mcb_solar action`,
  encode: values => ({
    voltage_pahse_level: phaseLevelOf(values.phase),
    reading_details: rowsAsJson('ReadingDetails', readingKeys, values.readings),
    genset_details: rowsAsJson('GensetDetails', machineKeys, values.gensets),
    inverter_details: rowsAsJson('InverterDetails', machineKeys, values.inverters),
    mcb_load: values.loadSide ? '1' : '0',
    mcb_solar: values.solarSide ? '1' : '0',
  }),
  photoGroups: { electricity_bill: 'electricity_bill_images' },
  wording: {},
  next: params => ({ screen: 'SiteSurveyStep4BillAndTariff', params }),
};
