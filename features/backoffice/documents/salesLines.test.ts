import {
  amountRows,
  chooseOffer,
  computeLineAmounts,
  editedLine,
  type ServedLine,
  sumLineTotals,
  type WarehouseOffer,
} from './salesLines';
import { formatNumber, numberToWords } from './writtenAmounts';

const panel = { category_id: 1, selling_price: '25.5', ratingwp: '20', quantity: 1, gst_rate: '12' };
const inverter = { category_id: 2, selling_price: 400, quantity: '2', gst_rate: 18 };

const offer = (id: number, price: string, more: WarehouseOffer = {}): WarehouseOffer => ({
  vendor_product_mapping_id: id,
  vendor_id: id + 60,
  vendor_name: `Depot ${id}`,
  category_id: 1,
  MarketplaceVendorProductMappingDetail: { selling_price: price },
  ...more,
});
const shown = (...given: Parameters<typeof amountRows>) => amountRows(...given).map(({ amount }) => amount);

test.each<[string, ServedLine, unknown, string[]]>([
  ['per Wp, within the state', panel, 1, ['510.00', '30.60', '30.60', '571.20']],
  ['per unit, between states', inverter, 0, ['800.00', '144.00', '944.00']],
  ['without a known state the tax is only in the sum', inverter, '1', ['800.00', '944.00']],
  ['the text "1" is a category like any other', { ...panel, category_id: '1' }, 0, ['25.50', '3.06', '28.56']],
  [
    'IGST is doubled before it is rounded',
    { selling_price: 5.2, quantity: 1, gst_rate: 18 },
    0,
    ['5.20', '0.94', '6.14'],
  ],
  [
    'the stored value is rounded, not its decimal text',
    { selling_price: '2.675', quantity: 1 },
    0,
    ['2.67', '0.00', '2.67'],
  ],
  ['a missing rating counts as none', { ...panel, ratingwp: null }, 0, ['0.00', '0.00', '0.00']],
])('amounts: %s', (_, line, isSameState, amounts) => {
  expect(shown(computeLineAmounts(line), isSameState)).toEqual(amounts);
});

test('totals are sums of unrounded lines', () => {
  const tiny = computeLineAmounts({ selling_price: 0.005, quantity: 1 });
  expect(shown(tiny, null)).toEqual(['0.01', '0.01']);
  expect(shown(sumLineTotals([tiny, tiny]), null)).toEqual(['0.01', '0.01']);
});

test.each([
  [[offer(1, '1'), offer(2, '1', { is_checked_lable: 1 })], '62'],
  [[offer(1, '1'), offer(2, '1', { is_checked_lable: '1' })], '61'],
  [null, undefined],
])('a loaded line has the vendor of its chosen offer, else of its first (%#)', (vendor_mapping_data, vendor) => {
  expect(computeLineAmounts({ ...panel, vendor_mapping_data }).vendor_id).toBe(vendor);
});

test.each<[string, WarehouseOffer, number, string]>([
  ['by its own rating, rounded', offer(2, '140', { ratingwp: '545' }), 0.26, '5.20'],
  ["by the line's rating when it has none", offer(2, '480', { ratingwp: '' }), 24, '480.00'],
  ['per unit in another category', offer(2, '140.5', { category_id: '1', ratingwp: 545 }), 140.5, '140.50'],
])('an offer reprices its line %s', (_, chosen, rate, amount) => {
  const line = computeLineAmounts({ ...panel, vendor_mapping_data: [offer(1, '9', { is_checked_lable: 1 }), chosen] });
  const [repriced] = chooseOffer([line], chosen);
  expect(repriced).toMatchObject({
    selling_price: rate,
    vendor_id: '62',
    vendor_name: 'Depot 2',
    vendor_mapping_data: [{ is_checked_lable: 0 }, { is_checked_lable: 1 }],
  });
  expect(shown(repriced!, null)[0]).toBe(amount);
});

test('the amounts after a choice follow from the rounded rate', () => {
  const chosen = offer(2, '120', { ratingwp: 54 });
  const line = computeLineAmounts({ ...panel, ratingwp: 54, quantity: 3, vendor_mapping_data: [chosen] });
  const totals = sumLineTotals(chooseOffer([line], chosen));
  expect(shown(totals, 1)).toEqual(['359.64', '21.58', '21.58', '402.80']);
  expect(shown(totals, 0)).toEqual(['359.64', '43.16', '402.80']);
});

test('an offer reprices every line that lists it, and no other', () => {
  const lines = [2, 3, 2].map(id => computeLineAmounts({ ...panel, vendor_mapping_data: [offer(id, '400')] }));
  expect(chooseOffer(lines, offer(2, '400')).map(line => line.selling_price)).toEqual([20, '25.5', 20]);
});

test.each([
  [panel, '2', '0.5', 10, ['20.00', '2.40', '22.40']],
  [{ ...panel, ratingwp: 550, gst_rate: 5 }, '3', '15.09', 8299.5, ['24898.50', '1244.93', '26143.43']],
  [inverter, '', '400', 400, ['0.00', '0.00', '0.00']],
])('an edited line (%#)', (line, quantity, rate, finalRate, amounts) => {
  const edited = editedLine(computeLineAmounts(line), quantity, rate);
  expect(edited).toMatchObject({ quantity, selling_price: rate, finalRate });
  expect(shown(edited, 0)).toEqual(amounts);
  expect(shown(computeLineAmounts(edited), 0)).toEqual(amounts); // as it reopens
});

test.each([
  ['0.00', 'Zero'],
  ['0.50', 'Zero and Fifty'],
  ['100.00', 'One Hundred'],
  ['110.10', 'One Hundred Ten and Ten'],
  ['999.05', 'Nine Hundred Ninety Nine and Five'],
  ['19011.00', 'Nineteen Thousand Eleven'],
  ['1000000.00', 'One Thousand Thousand'],
  ['1234567.89', 'One Thousand Two Hundred Thirty Four Thousand Five Hundred Sixty Seven and Eighty Nine'],
])('%s reads "%s"', (amount, words) => expect(numberToWords(amount)).toBe(words));

test.each([
  [1234567.89, '12,34,567.89'],
  ['100000.00', '1,00,000.00'],
  [999.5, '999.5'],
  ['0.00', '0.00'],
  [0, ''],
  [null, ''],
])('%s is written "%s"', (value, written) => expect(formatNumber(value)).toBe(written));
