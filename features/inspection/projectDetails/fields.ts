import { listOf, type ServerList } from '#/core/api/listOf';
import type { ServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import type { Choice } from '#/ui/choices/choices';
import { yesOrNo } from '#/ui/choices/yesOrNo';
import type { FieldRow } from '#/ui/form/Fields';
import type { InspectionReportData } from '../reports';
import type { Row, Values } from './projectDetails';

type ListName = 'make_module' | 'type_modules' | 'type_inverters' | 'make_inverters' | 'inv_phase';

/** The lists to choose from, and what is known of the project for which a report is begun. */
export type Lookups = { result?: InspectionReportData | null } & { [Name in ListName]?: ServerList<Choice> };

export const headerFields = (exists: boolean): FieldRow<Values>[] => [
  { name: 'report_no', label: t('reportNo'), input: 'fixed', when: () => exists },
  { name: 'geda_registration_no', label: t('projectSrn'), input: 'fixed', required: true },
  { name: 'name_of_user', label: t('consumerName'), required: true, autoCapitalize: 'words' },
  { name: 'consumer_mobile', label: t('mobileNumber'), input: 'mobile' },
  { name: 'empaneled_vendor', label: t('installerName'), required: true, autoCapitalize: 'words' },
  { name: 'pv_capacity', label: t('registeredCapacityKw'), input: 'number' },
  { name: 'address', label: t('address'), input: 'notes', required: true },
  { name: 'inspection_date', label: 'Inspection Date', input: 'date', required: true },
  { name: 'time', label: 'Inspection Time', input: 'time', required: true },
];

export const indianMake: FieldRow<Values> = {
  name: 'module_indian_make',
  label: t('areTheModulesOfIndianMake'),
  input: 'radio',
  choices: yesOrNo,
};

const choice = (name: string, label: string, from: ServerRecord<Lookups>, list: ListName): FieldRow<Row> => ({
  name,
  label,
  input: 'choice',
  title: label,
  choices: listOf(from.reply?.[list]),
  // A form that opened under a refusal starts anew with the record,
  // so only its own "Try again", which asks first, loads it.
  ...(from.refusals.length ? { emptyText: from.refusals[0] } : { from }),
});

export const moduleFields = (lookups: ServerRecord<Lookups>): FieldRow<Row>[] => [
  { name: 'm_capacity', label: t('ratedCapacitySolarModuleInWatt'), input: 'number' },
  choice('m_make', t('makeOfSolarPVModule'), lookups, 'make_module'),
  { name: 'm_modules', label: t('noOfModules'), input: 'number' },
  { name: 'm_model_no', label: t('modelNo') },
  choice('m_type_modules', t('typeOfModule'), lookups, 'type_modules'),
];

export const inverterFields = (lookups: ServerRecord<Lookups>): FieldRow<Row>[] => [
  { name: 'i_capacity', label: t('ratedACOutputofInverter'), input: 'number' },
  { name: 'i_modules', label: t('numberOfInverter'), input: 'number' },
  { name: 'i_model_no', label: t('modelNo') },
  choice('i_type_modules', t('typeOfInverter'), lookups, 'type_inverters'),
  choice('i_make', t('makeOfInverter'), lookups, 'make_inverters'),
  choice('i_phase', t('phaseOfInverter'), lookups, 'inv_phase'),
];

const statuses = [
  { id: 'ok', text: t('ok') },
  { id: 'not_ok', text: t('notOk') },
];

export const stringFields = (number: number): FieldRow<Row>[] => [
  { name: 'strings', label: `String ${number}`, input: 'radio', choices: statuses },
  { name: 'volts', label: t('vVOlts'), input: 'number' },
  { name: 'amp', label: 'Amps', input: 'number' },
  { name: 'power', label: 'Power (Watt)', input: 'fixed' },
  { name: 'remarks', label: t('remarks') },
];
