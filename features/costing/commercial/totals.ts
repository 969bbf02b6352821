import { saysOne } from '#/core/api/flags';
import { formatAmount } from '#/core/values/amounts';
import { asNumber } from '#/core/values/conversions';
import {
  type CommercialCosting,
  type CostingValues,
  FLAT_DISCOUNT,
  LUMP_SUM,
  NON_RESIDENTIAL,
  TAX_ON_TOP,
} from './costing';

// Nothing is rounded before it is shown, and the order of the steps decides the last paisa: don't simplify them.

type Price = { basic: number; tax: number; total: number };

/** What a discount takes off an amount. */
export const discountOn = (amount: number, discount: string, type: string) =>
  type === FLAT_DISCOUNT ? asNumber(discount) : (amount * asNumber(discount)) / 100;

/** A price before tax, with its tax and their sum. */
export function withTax(basic: number, rate: number): Price {
  const tax = (basic * rate) / 100;
  return { basic, tax, total: basic + tax };
}

/** The price before tax of an amount that includes it. */
export const withoutTax = (amount: number, rate: number) => (amount * 100) / (100 + rate);

function lumpSum({ lumpSumCost, capacity, lumpSumTaxes, lumpSumTaxType }: CostingValues): Price {
  const amount = asNumber(lumpSumCost) * asNumber(capacity);
  const rate = asNumber(lumpSumTaxes);
  if (lumpSumTaxType === TAX_ON_TOP) return withTax(amount, rate);
  return { ...withTax(withoutTax(amount, rate), rate), total: amount };
}

function installation({ incCost, incTaxes, incTaxType }: CostingValues): Price {
  const amount = asNumber(incCost);
  const rate = asNumber(incTaxes);
  return withTax(incTaxType === TAX_ON_TOP ? amount : amount * (100 / (100 + rate)), rate);
}

const ofLines = (costing: CommercialCosting): Price => ({
  basic: asNumber(costing.totalbasicamount),
  tax: asNumber(costing.totaltax),
  total: asNumber(costing.totalamountwithtax),
});

const written = ({ basic, tax, total }: Price) => ({
  basic: formatAmount(basic),
  tax: formatAmount(tax),
  total: formatAmount(total),
});

/** The totals of a costing as they are shown. None is sent: the server works out its own. */
export function totalsOf(values: CostingValues, costing: CommercialCosting) {
  const nonResidential = values.consumerType === NON_RESIDENTIAL;
  const isLumpSum = nonResidential && values.mode === LUMP_SUM;
  const price = isLumpSum ? lumpSum(values) : ofLines(costing);
  const epc = isLumpSum ? price.total : asNumber(costing.epc_total);
  const inc = installation(values);
  const grand = epc + (nonResidential ? inc.total : 0) + asNumber(values.specialProvision);
  const discount = discountOn(grand, values.discount, values.discountType);
  const subsidy = asNumber(costing.subsidy_amount);
  const net = saysOne(costing.subsidy_not_subtracted) ? grand - discount : grand - subsidy - discount;
  const shortZero = (amount: number) => (amount === 0 && !nonResidential ? '0.0' : formatAmount(amount));

  return {
    price: written(price),
    inc: written(inc),
    epc: formatAmount(epc),
    grand: shortZero(grand),
    discount: values.discountType === FLAT_DISCOUNT ? formatAmount(discount) : shortZero(discount),
    subsidy: formatAmount(subsidy),
    net: formatAmount(net),
  };
}
