import { saysOne } from '#/core/api/flags';
import { listOf, type ServerList } from '#/core/api/listOf';
import { leadingNumber, textsOf } from '#/core/values/conversions';
import { formatDay, formatTime } from '#/core/values/dates';
import { required, type Rules } from '#/ui/form/useForm';
import { clockText } from '../clockText';
import type { InspectionReportData } from '../reports';

/** One row of modules, inverters or strings. Its keys are in the order in which they are saved. */
export type Row = Record<string, string>;

export const moduleRow = (stored?: Partial<Row>): Row =>
  textsOf(['m_capacity', 'm_modules', 'm_make', 'm_model_no', 'm_type_modules'], stored);

export const inverterRow = (stored?: Partial<Row>): Row =>
  textsOf(['i_capacity', 'i_modules', 'i_make', 'i_model_no', 'i_type_modules', 'i_phase'], stored);

/** A string's status is saved as a word and comes back as a code. */
export const stringRow = (stored?: Partial<Row>): Row => ({
  ...textsOf(['volts', 'strings', 'amp', 'power', 'remarks'], stored),
  ...(stored && { strings: saysOne(stored.strings) ? 'ok' : 'not_ok' }),
});

const plainFields = [
  'report_no',
  'geda_registration_no',
  'name_of_user',
  'consumer_mobile',
  'empaneled_vendor',
  'pv_capacity',
  'address',
  'inspection_date',
  'remarks',
] as const;

type Details = { pv_module_time?: unknown; module_indian_make?: unknown; module_power_info?: unknown };

/** The form of a saved report or of a project's prefill. Without either it has one empty row of each kind. */
export function storedValues(record?: InspectionReportData) {
  const details = (record?.projectdetail_data || {}) as Details;
  const rows = (list: unknown, rowOf: typeof moduleRow) =>
    record ? listOf(list as ServerList<Row>).map(rowOf) : [rowOf()];
  return {
    ...textsOf(plainFields, record),
    time: clockText(details.pv_module_time),
    module_indian_make: !record || saysOne(details.module_indian_make) ? '1' : '0',
    modules: rows(record?.modules_data, moduleRow),
    inverters: rows(record?.inverter_data, inverterRow),
    strings: rows(details.module_power_info, stringRow),
  };
}

export type Values = ReturnType<typeof storedValues>;

/** A new report is dated now. */
export function newValues(prefill?: InspectionReportData): Values {
  const now = new Date();
  return { ...storedValues(prefill), inspection_date: formatDay(now), time: formatTime(now) };
}

export const rulesFor = (exists: boolean): Rules<Values> => ({
  report_no: number => exists && required('Registration number is required')(number),
  name_of_user: required('Name of user is required'),
  consumer_mobile: number => /^.{1,9}$/.test(number.trim()) && 'Enter a valid mobile number',
  empaneled_vendor: required('Contact Person is required'),
  pv_capacity: required('Registered Capacity is required'),
  address: required('Address is required'),
  inspection_date: required('Select Inspection Date'),
  time: required('Select Inspection Time'),
  modules: rows => !rows.length && 'PV Module data is required',
  inverters: rows => !rows.length && 'Inverter data is required',
  strings: rows => !rows.length && 'Power information data is required',
});

const sumOf = (rows: Row[], rated: string, count: string) =>
  rows.reduce((sum, row) => sum + leadingNumber(row[rated]) * leadingNumber(row[count]), 0);

// Both totals are in kW, but modules are rated in W.
export const moduleTotal = (rows: Row[]) => (sumOf(rows, 'm_capacity', 'm_modules') / 1000).toFixed(3);
export const inverterTotal = (rows: Row[]) => sumOf(rows, 'i_capacity', 'i_modules').toFixed(3);

/** A string after a change of one value: its power follows its voltage and its current. */
export function withPower(row: Row, changed: string): Row {
  if (changed !== 'volts' && changed !== 'amp') return row;
  const [volts, amp] = [leadingNumber(row.volts), leadingNumber(row.amp)];
  return { ...row, power: volts > 0 && amp > 0 ? (volts * amp).toFixed(2) : '' };
}

export function toFields(inspection_id: string, values: Values): Record<string, string> {
  const { inspection_date, module_indian_make } = values;
  const [hour, minute] = values.time.split(':');
  const strings = values.strings.flatMap((row, index) =>
    Object.entries(row).map(([key, value]) => [`${key}${index + 1}`, value]),
  );
  return {
    ...(inspection_id ? { inspection_id } : { registarion_number: values.geda_registration_no }),
    ...textsOf(['empaneled_vendor', 'name_of_user', 'pv_capacity', 'address', 'inspection_date'], values),
    tab_id: '1',
    consumer_mobile: values.consumer_mobile,
    modules_data: JSON.stringify(values.modules),
    inverter_data: JSON.stringify(values.inverters),
    projectdetail_data: JSON.stringify({
      ...Object.fromEntries(strings),
      inspection_date,
      module_indian_make,
      pv_module_time: { hour, minute },
    }),
    remarks: values.remarks,
  };
}
