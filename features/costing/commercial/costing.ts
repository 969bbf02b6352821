import { listOf, type ServerList } from '#/core/api/listOf';
import { asNumber, asText, finished, numberIn } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { decimal, type Filter, handleNumericInput } from '#/core/values/inputFilters';
import { type Choice, choiceOf, choicesFrom, sameId } from '#/ui/choices/choices';

/** An amount or a quantity as the server sends it. */
export type Figure = number | string | null;

export const NON_RESIDENTIAL = '1';
export const RESIDENTIAL = '2';
export const LUMP_SUM = '1';
export const PRICE_BREAKUP = '2';
/** The tax type that adds the tax to an amount. With any other the amount includes it. */
export const TAX_ON_TOP = '1';
/** The discount type of an amount in rupees. Any other is a percentage. */
export const FLAT_DISCOUNT = '1';

/** One priced line of a costing. Its codes are the ids of the costing's lists, as texts. */
export type Equipment = {
  breakup_id?: Id;
  category_id?: Id;
  item_code?: string;
  eqp_name?: string;
  description?: string;
  hsncode?: Figure;
  units?: Figure;
  wp?: Figure;
  price?: Figure;
  tax?: Figure;
  discount?: Figure;
  unit_measurement?: Id;
  tax_type?: Id;
  discount_type?: Id;
  additional_data?: Id;
};

export type LineGroup = { category?: string; equipment?: ServerList<Equipment> };

export type CommercialCosting = {
  project_id?: Id;
  commercialid?: Id;
  epc_type?: Id;
  pv_capacity?: Figure;
  lumpsum_capacity?: Figure;
  lumpsum_cost?: Figure;
  taxes?: Figure;
  lumpsum_taxtype?: Id;
  inc_cost?: Figure;
  inc_tax?: Figure;
  inc_taxtype?: Id;
  special_provision?: Figure;
  grand_discount?: Figure;
  grand_discount_type?: Id;
  epc_total?: Figure;
  subsidy_amount?: Figure;
  subsidy_not_subtracted?: Id;
  project_system_cost?: Figure;
  moduleCummulative?: Figure;
  inverterCummulative?: Figure;
  totalbasicamount?: Figure;
  totaltax?: Figure;
  totalamountwithtax?: Figure;
  exceed_capacity_msg?: string | null;
  show_default_template?: Id;
  Taxtype?: ServerList<Choice>;
  Discounttype?: ServerList<Choice>;
  unitofmeasuremnt?: ServerList<Choice>;
  category_data?: ServerList<LineGroup>;
  add_category_data?: ServerList<LineGroup>;
};

export type CostingTemplateGroup = {
  key?: Id;
  value?: string;
  child?: ServerList<{ id: Id; template_name?: string }>;
};

/** The mode by the summary's `is_lumpsumcost`. Where that is missing, lines without a lump sum are a price breakup. */
export function modeOf(costing: CommercialCosting, isLumpSum: Figure | undefined) {
  const hasLines = listOf(costing.category_data).some(group => listOf(group.equipment).length > 0);
  const isBreakup = asText(isLumpSum) ? sameId(isLumpSum, 0) : hasLines && !asNumber(costing.lumpsum_cost);
  return isBreakup ? PRICE_BREAKUP : LUMP_SUM;
}

const withZeroAs = (zero: string, figure: Figure | undefined) => (numberIn(figure) === 0 ? zero : asText(figure));

/** What the fields hold of a record. The record doesn't say whether it is a lump sum, so the mode is carried over. */
export const costingValues = (costing: CommercialCosting, { mode = LUMP_SUM, discountType = FLAT_DISCOUNT }) => ({
  consumerType: asText(costing.epc_type),
  mode,
  capacity: asText(costing.lumpsum_capacity),
  lumpSumCost: asText(costing.lumpsum_cost),
  lumpSumTaxes: asText(costing.taxes),
  lumpSumTaxType: asText(costing.lumpsum_taxtype),
  incCost: asText(costing.inc_cost),
  incTaxes: asText(costing.inc_tax),
  incTaxType: asText(costing.inc_taxtype) || TAX_ON_TOP,
  specialProvision: withZeroAs('0', costing.special_provision),
  discount: withZeroAs('0.0', costing.grand_discount),
  discountType: String(choiceOf(listOf(costing.Discounttype), costing.grand_discount_type)?.id ?? discountType),
});

export type CostingValues = ReturnType<typeof costingValues>;

/** The request of a save, and of the question before it. Hidden fields go out too, as they were loaded. */
export const toFields = (project: Id, values: CostingValues, costing: CommercialCosting) => ({
  project_id: String(project),
  inc_cost: finished(values.incCost),
  inc_tax: finished(values.incTaxes),
  inc_taxtype: values.incTaxType,
  special_provision: finished(values.specialProvision),
  pv_capacity: finished(values.capacity),
  lumpsum_capacity: asText(costing.lumpsum_capacity),
  lumpsum_taxes: finished(values.lumpSumTaxes),
  epc_type: values.consumerType,
  grand_discount: finished(values.discount),
  grand_discount_type: values.discountType,
  lumpsum_cost: finished(values.lumpSumCost),
  lumpsum_taxtype: values.lumpSumTaxType,
  is_lumpsum: values.mode,
});

/** The templates for a consumer type. Their groups count from 0, the consumer types from 1. */
export function templatesFor(consumerType: string, groups: CostingTemplateGroup[]) {
  const [key, name] = consumerType === RESIDENTIAL ? [1, 'residential'] : [0, 'non-residential'];
  const group = groups.find(one => sameId(one.key, key) || asText(one.value).toLowerCase() === name);
  return choicesFrom(group?.child, 'id', 'template_name');
}

const rateIn = decimal({ leadingPoint: false });

/** Two characters. A stored "12.5" stays, and can be shortened. */
export const incTaxesIn: Filter = (text, before) =>
  text.length > 2 && text.length >= before.length ? undefined : rateIn(text, before);

/** Never empty; the zero that stands for nothing makes way for a digit, and stays before a point. */
export const specialProvisionIn: Filter = (text, before) =>
  text === '' ? '0' : handleNumericInput(text.replace(/^0(?=\d)/, ''), before);
