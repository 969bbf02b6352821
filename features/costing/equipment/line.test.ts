/*
 * Checks the arithmetic of a line without a screen: the price preview, the numbers as they are
 * sent, and the pieces that make up a capacity.
 */
import { lineValues, type LineValues, pricePreview, quantityFor, toRequests } from './line';

/**
 * An additional item with nothing saved, so both types start as 1: tax on top and a flat discount.
 * Each case overrides only what it names.
 */
const blank = lineValues({ PROJECT_ID: 1, isFrom: 2, additionalData: 1 }, []);
const two = { price: '100', quantity: '2', tax: '18', discount: '10' };
const modules = { categoryId: '10001', price: '25', quantity: '10', tax: '12' };

// In the third case 200 includes 18% tax, so 200 * 100 / 118 leaves 169.49; less 10% that is
// 152.54, and its tax of 27.46 brings it to 180.00. The rating multiplies the price in category
// 10001 only, and 10013 ignores the quantity.
test.each<[Partial<LineValues>, string[]]>([
  [{ ...two, discountType: '2' }, ['₹180.00', '₹32.40', '₹212.40']],
  [two, ['₹190.00', '₹34.20', '₹224.20']],
  [{ ...two, taxType: '2', discountType: '2' }, ['₹152.54', '₹27.46', '₹180.00']],
  [{ ...two, taxType: '2' }, ['₹159.49', '₹28.71', '₹188.20']],
  [{ ...modules, rating: '540' }, ['₹1,35,000.00', '₹16,200.00', '₹1,51,200.00']],
  [modules, ['₹250.00', '₹30.00', '₹280.00']],
  [{ ...modules, categoryId: '10002', rating: '540' }, ['₹250.00', '₹30.00', '₹280.00']],
  [{ categoryId: '10013', price: '5000', quantity: '7' }, ['₹5,000.00', '₹0.00', '₹5,000.00']],
  [{ price: '10', quantity: '1', discount: '30' }, ['₹-20.00', '₹0.00', '₹-20.00']],
  [{ price: '10', quantity: '.' }, ['₹0.00', '₹0.00', '₹0.00']],
  [{ ...two, taxType: '3' }, []],
])('%j previews as %j', (typed, rows) =>
  expect(Object.values(pricePreview({ ...blank, ...typed }) ?? {})).toEqual(rows),
);

test('no number of a line is sent with a closing point', () => {
  const typed = { price: '26.', quantity: '10.', rating: '585.', tax: '.', discount: '5.' };
  const { save } = toRequests({ PROJECT_ID: 1, isFrom: 2, additionalData: 1 }, { ...blank, ...typed });
  expect(JSON.parse(save.data_breakup)).toMatchObject({ price: '26', units: '10', wp: '585', tax: '', discount: '5' });
});

// 9 kW in pieces of 2000 W is 4.5, which rounds up to 5. A rating that is zero or no number gives
// 0.0, which avoids a division by zero.
test.each([
  [5, 540, '9'],
  ['9', '2000', '5'],
  ['', 540, '0'],
  [5, 0, '0.0'],
  [5, 'n/a', '0.0'],
])('%p kW in pieces of %p W are %s', (capacity, rating, pieces) => expect(quantityFor(capacity, rating)).toBe(pieces));
