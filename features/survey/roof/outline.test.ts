import { at, square } from '#/testing/surveyor';
import { openingOn } from './buildingDetail';
import {
  dropMarker,
  edgeLabel,
  edgesOf,
  handleMapTap,
  handleMarkerTap,
  measurementOf,
  type Mode,
  noOutline,
  type Outline,
  removeAllMarker,
  removeLastMarker,
  startDrawing,
  storedOutline,
  withUnit,
} from './outline';

const drawn = (mode: Mode, points: Outline['points'], from = noOutline) =>
  points.reduce((outline, point) => handleMapTap(outline, point)!, startDrawing(from, mode));
const labels = (outline: Outline) => edgesOf(outline).map(edge => edgeLabel(edge, outline.surfaceAreaType));

const corner = [at(0, 0), at(10, 0), at(10, 7)];

test.each<[Mode, number, string, string[], unknown]>([
  ['Area', 1, '2001', [], ''],
  ['Area', 2, '2001', ['10 m'], ''],
  ['Area', 3, '2001', ['10 m', '7 m', '12 m'], expect.stringMatching(/^3[45]\.\d\d$/)],
  ['Area', 3, '2002', ['32.81 ft', '22.97 ft', '39.37 ft'], expect.stringMatching(/^37\d\.\d\d$/)],
  ['Distance', 1, '2001', [], '0.00'],
  ['Distance', 3, '2001', ['10 m', '7 m'], '17.00'],
  ['Distance', 3, '2002', ['32.81 ft', '22.97 ft'], '55.78'],
])('%s of %i points in unit %s', (mode, points, unit, edges, measurement) => {
  const outline = drawn(mode, corner.slice(0, points), withUnit(noOutline, unit));
  expect([labels(outline), measurementOf(outline)]).toEqual([edges, measurement]);
});

test('half a hundredth of a foot goes upwards', () => {
  expect(labels(withUnit(drawn('Distance', [at(0, 0), at(5, 0)]), '2002'))).toEqual(['16.41 ft']);
});

test('stored areas are converted once, and stand until the outline changes', () => {
  const stored = storedOutline(square(20), { surfaceArea: '100', shadowFreeArea: '80.5', surfaceAreaType: '2001' });
  const inFeet = withUnit(withUnit(stored, '2002'), '2002');
  expect(inFeet).toMatchObject({ surfaceArea: '1076.39', shadowFreeArea: '866.49' });
  expect(withUnit(inFeet, '2001')).toMatchObject({ surfaceArea: '100.00', shadowFreeArea: '80.50' });
  expect(Number(removeLastMarker(stored, true).surfaceArea)).toBeCloseTo(200, -1);
});

test.each([
  ['', '', '2001', 100, '50.00'],
  ['0', '0', '2001', 100, '50.00'],
  ['', '2001', '2001', 100, '538.2'],
  ['2002', '2002', '2002', 1076, '538.2'],
])(
  'a roof drawn over areas in "%s" and "%s" is in %s',
  (stored, is_shadow_free, surfaceAreaType, area, shadowFreeArea) => {
    const loaded = openingOn({ overall: '700', is_overall: stored, shadow_free: '538.2', is_shadow_free }).outline;
    expect(loaded).toMatchObject({ surfaceArea: '700', surfaceAreaType: stored });
    const outline = drawn('Area', square(10), loaded);
    expect(outline).toMatchObject({ surfaceAreaType, shadowFreeArea });
    expect(Number(outline.surfaceArea)).toBeCloseTo(area, -1);
  },
);

test.each([
  ['vertex', 1, 1, [corner[0], at(3, 9), corner[2]]],
  ['centre', 0, 1, [corner[0], at(3, 9), corner[1], corner[2]]],
  ['centre', 2, 3, [...corner, at(3, 9)]],
] as const)('dropping %s %i leaves corner %i there, selected', (kind, index, selected, points) => {
  expect(dropMarker(drawn('Area', corner), { kind, index }, at(3, 9))).toMatchObject({
    points,
    selected: { kind: 'vertex', index: selected },
  });
});

test('after a tap on a marker the next tap on the map adds nothing', () => {
  const handle = { kind: 'vertex', index: 0 } as const;
  const selected = handleMarkerTap(drawn('Area', corner), handle);
  const once = handleMapTap(selected, at(0, 7))!;
  expect(once).toMatchObject({ points: corner, selected: handle });
  expect(handleMapTap(once, at(0, 7))!.points).toHaveLength(4);
  expect(handleMarkerTap(selected, handle).selected).toBeUndefined();
  expect(handleMarkerTap({ ...once, selected: undefined, isDrawing: false }, handle).selected).toBeUndefined();
});

test.each([
  ['cleared', removeAllMarker],
  ['undone', (outline: Outline) => removeLastMarker(outline, true)],
])('the first tap after a stored outline is %s sets a corner', (_, empty) => {
  expect(drawn('Area', corner, empty(storedOutline([at(5, 5)]))).points).toEqual(corner);
});

test('undoing the first point ends the drawing, except on the building of a project', () => {
  const begun = drawn('Distance', [at(0, 0)]);
  expect(removeLastMarker(begun, false)).toMatchObject({ points: [], isDrawing: false, mode: 'Area' });
  expect(removeLastMarker(begun, true)).toMatchObject({ points: [], isDrawing: true, mode: 'Distance' });
});
