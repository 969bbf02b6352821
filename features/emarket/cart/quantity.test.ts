import { countIn, linkingRating, lowered, raised, withKwp, withQuantity } from './quantity';

test.each([
  ['', 1],
  ['  ', 1],
  ['12.5', 12],
  ['0', 0],
  ['x1', 0],
  ['-5', 0],
  ['+7', 7],
])('"%s" counts as %d', (text, count) => expect(countIn(text)).toBe(count));

test.each([
  [0, 0, 1],
  [1, 1, 2],
  [10_000, 9999, 10_000],
  [12_000, 11_999, 12_000],
])('%d steps down to %d and up to %d', (count, down, up) =>
  expect([lowered(count), raised(count)]).toEqual([down, up]),
);

test.each([
  // category, rating, typed, kWp for that quantity, quantity for that kWp
  [1, 540, 10, 6, 19],
  [1, 550, 2, 2, 4],
  [1, 540, 0, 77, 88],
  [1, null, 10, 77, 88],
  [2, 540, 10, 77, 88],
])('category %d with %s Wp links %d to %d kWp and to %d pieces', (category, wp, typed, kWp, quantity) => {
  const before = { quantity: 88, kWp: 77 };
  const rating = linkingRating(category, wp);
  expect(withQuantity(before, typed, rating)).toEqual({ quantity: typed, kWp });
  expect(withKwp(before, typed, rating)).toEqual({ quantity, kWp: typed });
});
