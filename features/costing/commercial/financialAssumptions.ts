import { listOf, type ServerList } from '#/core/api/listOf';
import { t } from '#/core/i18n/translate';
import { asText, finished, textsOf } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { handleNumericInput } from '#/core/values/inputFilters';
import { type Choice, choiceOf } from '#/ui/choices/choices';
import type { FieldRow } from '#/ui/form/Fields';
import type { Figure } from './costing';

/** In the order of the request. `accelerated` has no field and goes back as it came. */
const names = [
  'debt',
  'interest',
  'om_cost',
  'deprecation',
  'cuf',
  'loanternure',
  'escalation_om',
  'moratorium',
  'rate_of_desp_15',
  'accelerated',
  'degredation',
  'minalternate',
  'alternate',
  'corporate',
  'bill',
  'energy',
  'insurance_cost',
  'roe',
  'discount',
  'subsidy',
  'depreciation_model',
] as const;

type Name = (typeof names)[number];
type Values = Record<Name, string>;
export type FinancialAssumptions = Partial<Record<Name, Figure>> & { type_depreciation?: ServerList<Choice> };

/** A stored model that isn't on offer gives way to the first one; with none on offer, the `former` one stays. */
export function assumptionValues(stored: FinancialAssumptions, former = ''): Values {
  const models = listOf(stored.type_depreciation);
  const model = choiceOf(models, stored.depreciation_model) ?? models[0];
  return { ...textsOf(names, stored), depreciation_model: model ? asText(model.id) : former };
}

/** The request of a save. Without `submit` the same operation answers with the record. */
export const toFields = (project: Id, values: Values) => ({
  proj_id: String(project),
  ...Object.fromEntries(names.map(name => [name === 'interest' ? 'interest_rate' : name, finished(values[name])])),
  submit: '1',
});

const number = (name: Name, label: string): FieldRow<Values> => ({
  name,
  label,
  input: 'number',
  filter: handleNumericInput,
});

const MODEL = 'Depreceation Model';

export const plantFields = (models: Choice[]): FieldRow<Values>[] => [
  number('debt', t('debyInPercent')),
  number('interest', t('interestInPercent')),
  number('loanternure', t('loanTenure')),
  number('om_cost', t('oAndmCost')),
  number('escalation_om', t('oAndmEscalation')),
  number('moratorium', t('moratoriumPeriod')),
  { name: 'depreciation_model', label: MODEL, title: MODEL, input: 'choice', choices: models },
  number('deprecation', t('depreciationForTenYears')),
  number('rate_of_desp_15', t('depreciationForFifteenYears')),
  number('cuf', t('cufInPercent')),
  number('degredation', t('annualDegradation')),
];

export const taxFields = [
  number('minalternate', t('minAlternateTaxRate')),
  number('alternate', t('forYears')),
  number('corporate', t('corporateTaxRateInPercent')),
  number('bill', t('increaseInElectricityBill')),
  number('energy', t('energyConsumptionIncreaseInPercent')),
  number('insurance_cost', t('InsuranceCost')),
  number('roe', t('returnOnEquity')),
  number('discount', t('discountFactorInPercent')),
  number('subsidy', t('capitalSubsidyInPercent')),
];
