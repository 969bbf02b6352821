import {
  areaOf,
  calculateBearing,
  calculateCirclePath,
  calculatePolygonCenter,
  distanceBetween,
  meanOf,
  metresBetween,
  offsetCoordinate,
} from './geodesy';

const at = (latitude: number, longitude: number) => ({ latitude, longitude });
const roof = at(22.77, 71.88);

test.each([
  ['a degree northward', at(22, 72), at(23, 72), 111_195, 0],
  ['a degree westward on the equator', at(0, 72), at(0, 71), 111_195, 270],
  ['a quarter of the globe', at(0, 0), at(45, 90), 10_007_543, 45],
  ['an edge of 10.56 m', roof, at(22.769905, 71.88), 11, 180],
  ['no way at all', roof, roof, 0, 0],
])('%s has its length and direction, and leads to its end', (_, from, to, metres, bearing) => {
  expect(metresBetween(from, to)).toBe(metres);
  expect(calculateBearing(from, to)).toBeCloseTo(bearing, 6);
  const end = offsetCoordinate(from, distanceBetween(from, to), bearing);
  expect(end).toEqual(at(expect.closeTo(to.latitude, 9), expect.closeTo(to.longitude, 9)));
});

test('a roof of 20 by 10 metres has 200 square metres, however its outline is given', () => {
  const east = offsetCoordinate(roof, 20, 90);
  const corners = [roof, east, offsetCoordinate(east, 10, 0), offsetCoordinate(roof, 10, 0)];
  for (const outline of [corners, corners.toReversed(), [...corners, roof]])
    expect(areaOf(outline)).toBeCloseTo(200, 2);
  expect(areaOf([roof, east])).toBe(0);
});

test('the middle on the globe lies nearer to the pole than the mean', () => {
  const corners = [at(45, 0), at(45, 90)];
  expect(meanOf(corners)).toEqual(at(45, 45));
  expect(calculatePolygonCenter(corners)).toEqual(at(expect.closeTo(54.7356, 4), expect.closeTo(45, 9)));
});

test('a circle starts due north, runs through east and is round on the ground', () => {
  const ring = calculateCirclePath(roof, 10);
  expect(ring).toHaveLength(128);
  expect(ring[0]).toEqual(at(expect.closeTo(22.77008983153, 10), 71.88));
  expect(calculateBearing(roof, ring[32]!)).toBeCloseTo(90, 3);
  expect(new Set(ring.map(corner => distanceBetween(roof, corner).toFixed(2)))).toEqual(new Set(['9.99']));
  expect(calculateCirclePath(roof, 0)).toEqual([]);
});
