import { listOf } from '#/core/api/listOf';
import { t } from '#/core/i18n/translate';
import { handleNumericInput, handleTaxesInput } from '#/core/values/inputFilters';
import type { FieldRow } from '#/ui/form/Fields';
import {
  type CommercialCosting,
  type CostingValues,
  incTaxesIn,
  LUMP_SUM,
  NON_RESIDENTIAL,
  PRICE_BREAKUP,
  RESIDENTIAL,
} from './costing';

type Rows = FieldRow<CostingValues>[];

export const consumerTypes = [
  { id: NON_RESIDENTIAL, text: t('nonResidential') },
  { id: RESIDENTIAL, text: t('residential') },
];

export const modes = [
  { id: LUMP_SUM, text: t('lumpSum') },
  { id: PRICE_BREAKUP, text: t('priceBreakup') },
];

const when = ({ consumerType, mode }: CostingValues) => consumerType === NON_RESIDENTIAL && mode === LUMP_SUM;

export const lumpSumFields = ({ Taxtype }: CommercialCosting): Rows => [
  { name: 'lumpSumCost', label: t('lumpSumCostInKw'), input: 'number', filter: handleNumericInput, when },
  { name: 'lumpSumTaxType', label: 'Tax Type', title: 'Tax Type', input: 'choice', choices: listOf(Taxtype), when },
  { name: 'lumpSumTaxes', label: t('taxesInPercent'), input: 'number', filter: handleTaxesInput, when },
];

/** Installation and commissioning. */
export const incFields = ({ Taxtype }: CommercialCosting): Rows => [
  { name: 'incCost', label: t('I&CAmountInRupee'), input: 'number', filter: handleNumericInput },
  { name: 'incTaxes', label: t('I&CTaxesInPercent'), input: 'number', filter: incTaxesIn },
  { name: 'incTaxType', label: 'I&C Tax Type', title: 'I&C Tax Type', input: 'choice', choices: listOf(Taxtype) },
];
