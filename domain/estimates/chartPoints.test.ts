/*
 * Checks `axisOf` with and without a step: 37 to 455 in tens widens to 30 to 460, while no points
 * give `{}`.
 */
import { axisOf } from './chartPoints';

test.each([
  [[37, 455], 10, { min: 30, max: 460 }],
  [[120, 120], 10, { min: 0, max: 120 }],
  [[0, 0], 10, { min: 0, max: 10 }],
  [[-4500, 37.5], undefined, { min: -4500, max: 37.5 }],
  [[455, 455], undefined, { min: 0, max: 455 }],
  [[], undefined, {}],
])('%j in steps of %p has the axis %j', (values, step, axis) => {
  const points = values.map(y => ({ label: '', y }));
  expect(axisOf(points, step)).toEqual(axis);
});
