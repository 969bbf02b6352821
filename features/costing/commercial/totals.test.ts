import { type CommercialCosting, costingValues, type CostingValues, incTaxesIn, specialProvisionIn } from './costing';
import { totalsOf } from './totals';

const stored: CommercialCosting = {
  epc_type: 1,
  lumpsum_capacity: 10,
  lumpsum_cost: 40_000,
  taxes: 12,
  lumpsum_taxtype: 1,
  inc_cost: 20_000,
  inc_tax: 18,
  inc_taxtype: 1,
  special_provision: 0,
  grand_discount: 0,
  epc_total: '250000.50',
  totalbasicamount: 200_000,
  totaltax: '50000.5',
  totalamountwithtax: 250_000.5,
  subsidy_amount: null,
};
const home = { consumerType: '2' };

test.each<[string, Partial<CostingValues>, CommercialCosting, object]>([
  [
    'tax on top of a lump sum',
    {},
    {},
    {
      price: { basic: '4,00,000.00', tax: '48,000.00', total: '4,48,000.00' },
      inc: { basic: '20,000.00', tax: '3,600.00', total: '23,600.00' },
      epc: '4,48,000.00',
      grand: '4,71,600.00',
      net: '4,71,600.00',
    },
  ],
  [
    'tax included',
    { lumpSumTaxType: '2', incTaxType: '2' },
    {},
    {
      price: { basic: '3,57,142.86', tax: '42,857.14', total: '4,00,000.00' },
      inc: { basic: '16,949.15', tax: '3,050.85', total: '20,000.00' },
      grand: '4,20,000.00',
    },
  ],
  [
    "a breakup takes the server's sums",
    { mode: '2' },
    {},
    { price: { basic: '2,00,000.00', tax: '50,000.50' }, epc: '2,50,000.50', grand: '2,73,600.50' },
  ],
  ['empty taxes and I&C count as 0', { lumpSumTaxes: '', incCost: '', incTaxes: '' }, {}, { net: '4,00,000.00' }],
  ['a lone point counts as 0', { discount: '.', capacity: '.' }, {}, { epc: '0.00', net: '23,600.00' }],
  [
    'decimals count',
    { incCost: '12.75', incTaxes: '2.5', specialProvision: '.5' },
    {},
    { inc: { basic: '12.75', tax: '0.32', total: '13.07' }, grand: '4,48,013.57' },
  ],
  ['a percentage off', { discount: '2.5', discountType: '2' }, {}, { discount: '11,790.00', net: '4,59,810.00' }],
  ['more than all of it off', { discount: '110', discountType: '2' }, {}, { net: '-47,160.00' }],
  [
    'a home has no I&C and gets its subsidy',
    { ...home, specialProvision: '500', discount: '1000' },
    { subsidy_amount: '78000' },
    { epc: '2,50,000.50', grand: '2,50,500.50', discount: '1,000.00', net: '1,71,500.50' },
  ],
  [
    'a subsidy that is only shown',
    home,
    { subsidy_amount: 78_000, subsidy_not_subtracted: 1 },
    { subsidy: '78,000.00', net: '2,50,000.50' },
  ],
  [
    "a home's zeros",
    { ...home, discountType: '2' },
    { epc_total: null },
    { grand: '0.0', discount: '0.0', net: '0.00' },
  ],
  ["a home's flat zero", home, {}, { discount: '0.00' }],
  ['an unknown consumer type is totalled as a home', { consumerType: '' }, {}, { grand: '2,50,000.50' }],
  [
    'an exact half rounds up, a near one down',
    { discount: '0.125' },
    { subsidy_amount: 2.675 },
    { discount: '0.13', subsidy: '2.67' },
  ],
])('%s', (_, typed, figures, shown) => {
  const costing = { ...stored, ...figures };
  expect(totalsOf({ ...costingValues(costing, {}), ...typed }, costing)).toMatchObject(shown);
});

test.each([
  ['5', '', '0'],
  ['0', '05', '5'],
  ['0', '0.', '0.'],
  ['0.', '0.5', '0.5'],
  ['0', '0-', undefined],
])('the special provision "%s" changed to "%s" becomes %p', (before, text, taken) =>
  expect(specialProvisionIn(text, before)).toBe(taken),
);

test.each([
  ['1', '18', '18'],
  ['18', '185', undefined],
  ['', '.', undefined],
  ['12.5', '12.', '12.'],
])('the I&C tax "%s" changed to "%s" becomes %p', (before, text, taken) =>
  expect(incTaxesIn(text, before)).toBe(taken),
);
