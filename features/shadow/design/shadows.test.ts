import type { Place } from '#/platform/map/projection';
import { fallsOf, shadowOf } from '#/sandbox/answers/shadow/sun';
import { inMetres, rectangle } from '#/testing/ground';
import { deletePicked, designOf, pickShape, withShadow, withWindow } from './design';
import { emptyPlan } from './plan';
import { shadowPolygonsOf } from './shadows';

const numbered = (places: Place[], numbers: unknown[] = [1, 2, 3, 4]) =>
  places.map(({ latitude, longitude }, index) => ({ lat: latitude, lng: longitude, SequenceNo: numbers[index] }));
const foot = numbered(rectangle(0, 0, 2, 2));
const step = numbered(rectangle(1, 1, 2, 2));
const top = numbered(rectangle(5, 5, 2, 2), ['1', '2', '3', '9']);

test("a moment's shadow is the union of two outlines, drawn out to those corners of the third that share a number", () => {
  const [shadow, whole, ...more] = shadowPolygonsOf({ AllShapes: [foot], FShapes: [foot, step, top], LShapes: null });
  expect(shadow!.isMerged).toBe(true);
  expect(inMetres(shadow!.coordinates).join(' ')).toBe('0,0 2,0 2,1 7,5 7,7 1,3 1,2 0,2 0,0');
  expect(inMetres(whole!.coordinates).join(' ')).toBe('0,0 2,0 2,2 0,2 0,0');
  expect(more).toEqual([]);
});

test.each([
  ['two outlines', [foot, step]],
  ['outlines that do not meet', [foot, top, step]],
  ['an outline without corners', [[], step, top]],
])('%s stay as they are', (_, LShapes) => {
  const left = shadowPolygonsOf({ AllShapes: [foot], LShapes }).filter(({ isMerged }) => !isMerged);
  expect(left.map(({ coordinates }) => coordinates.length)).toEqual(LShapes.map(({ length }) => length));
});

test('without a shadow of the whole window nothing is drawn', () => {
  expect(shadowPolygonsOf({ AllShapes: [], FShapes: [foot, step, top] })).toEqual([]);
});

test('in winter a shadow sweeps from the north-west to the north-east, and in summer it stays short', () => {
  const shed = rectangle(-1, -1, 2, 2);
  function reachOn(day: string) {
    const polygons = shadowPolygonsOf(shadowOf(shed, fallsOf(shed, 2, day, 510, 990)));
    return polygons.map(({ coordinates }) =>
      inMetres(coordinates)
        .reduce((far, corner) => (Math.hypot(...corner) > Math.hypot(...far) ? corner : far))
        .map(Math.round),
    );
  }
  expect(reachOn('2021-12-21').slice(0, 2).join(' ')).toBe('-8,6 6,5');
  expect(reachOn('2021-06-21').slice(0, 2).join(' ')).toBe('-4,-2 3,-2');
});

test('a shadow that comes after its shape has gone, or after the window has changed, is dropped', () => {
  const coordinates = rectangle(0, 0, 1, 1);
  const shape = { id: 'Shadow_1', coordinates, height: '1', shapeType: 'polygon' };
  const asked = designOf({ ...emptyPlan, obstructionShapes: [shape] });
  const meanwhile = [asked, deletePicked(pickShape(asked, shape.id)), withWindow(asked, { ShadowEndTime: 900 })];
  const answered = meanwhile.map(now =>
    withShadow(now, shape.id, asked.shadowWindow, [{ coordinates, isMerged: true }]),
  );
  expect(answered.map(({ shadows }) => Object.keys(shadows))).toEqual([['Shadow_1'], [], []]);
});
