import { areaOf, calculateBearing, calculateCirclePath } from '#/core/geo/geodesy';
import type { Place } from '#/platform/map/projection';
import { at, inMetres, rectangle } from '#/testing/ground';
import { calculateAzimuth } from './azimuth';
import { calculatePnlh, defaultInputs, type DesignInputs } from './inputs';
import { generateGrid } from './layout';

const layOut = (coordinates: Place[], inputs: Partial<DesignInputs> = {}, ...obstacles: Place[][]) =>
  generateGrid({ id: 'Parent_WorkArea_3', coordinates }, { ...defaultInputs, offset: '0', ...inputs }, obstacles);
const firstCorners = (panels: { coordinates: Place[] }[]) => inMetres(panels.map(({ coordinates }) => coordinates[0]!));

test('tables fill a roof to its very edges, row by row from the south-west, and modules fill each table', () => {
  const { tables, modules } = layOut(rectangle(0, 0, 8, 4));
  expect(tables.map(({ id }) => id)).toEqual([1, 2, 3, 4].map(number => `Parent_WorkArea_3__panel__${number}`));
  expect(firstCorners(tables).join(' ')).toBe('0,0 4,0 0,2 4,2');
  expect(inMetres(tables[3]!.coordinates).join(' ')).toBe('4,2 8,2 8,4 4,4');
  expect(modules).toHaveLength(16);
  expect(firstCorners(modules.slice(4, 8)).join(' ')).toBe('4,0 6,0 4,1 6,1');
  expect(modules[5]).toMatchObject({
    polygonId: 'Parent_WorkArea_3',
    id: 'Parent_WorkArea_3__panel__2_panel_subPanel_2',
  });
});

test.each<[Partial<DesignInputs>, farCorner: number[]]>([
  [{ gridLayout2: '3' }, [6, 2]],
  [{ gridLayout2: '3', selectedGridPanelType: 'Vertical' }, [4, 3]],
  [{ gridLayout1: '3.7', panelWidth: '1.5 m' }, [3, 3]],
  [{ panelTilt: '60' }, [4, 1]],
  [{ azimuthAngle: '', pitchDistanceMeter: '-2', gridDistance: '-9' }, [4, 2]],
])('with %j the first table reaches to %j', (inputs, farCorner) => {
  const roof = rectangle(0, 0, 12, 6);
  const { tables, modules } = layOut(roof, inputs);
  expect(inMetres(tables[0]!.coordinates)[2]).toEqual(farCorner);
  expect(modules.reduce((sum, { coordinates }) => sum + areaOf(coordinates), 0)).toBeCloseTo(areaOf(roof), 1);
});

test('gaps are counted from where the lattice hangs, 16 tables west and 10 south', () => {
  const { tables } = layOut(rectangle(0, 0, 11, 8), { gridDistance: '1', pitchDistanceMeter: '1' });
  expect(firstCorners(tables).join(' ')).toBe('1,1 6,1 1,4 6,4');
});

test('tables keep the offset from the edges', () => {
  const { tables } = layOut(rectangle(0, 0, 10, 10), { offset: String(Math.SQRT2 * 0.99) });
  expect(tables).toHaveLength(8);
  expect(firstCorners(tables)[0]).toEqual([0.99, 0.99]);
});

test.each([0, 37, 90, 180, 225, 359.5, -45])('at azimuth %d a large roof is covered, and a small one too', azimuth => {
  const inputs = { azimuthAngle: String(azimuth) };
  const { tables } = layOut(rectangle(0, 0, 160, 120), { ...inputs, gridLayout1: '1', gridLayout2: '1' });
  expect(tables.length * 2).toBeGreaterThan(0.96 * 160 * 120);
  const [first, second] = tables[0]!.coordinates;
  expect(calculateBearing(first!, second!)).toBeCloseTo((azimuth + 90) % 360, 1);
  const corners = inMetres(tables.flatMap(({ coordinates }) => coordinates));
  expect(corners.filter(([x, y]) => x < 0 || x > 160 || y < 0 || y > 120)).toEqual([]);
  expect(layOut(rectangle(0, 0, 9.5, 9.5), inputs).tables.length).toBeGreaterThan(0);
});

test.each<[string, Place[], tables: number, modules: number]>([
  ['on a corner of a table', rectangle(-1, -1, 1.5, 1.5), 1, 4],
  ['wholly inside a module', calculateCirclePath(at(1, 0.5), 0.2), 2, 7],
  ['across two modules, touching no corner', rectangle(0.5, -3, 0.2, 9), 2, 6],
  ['in every module of a table, which then is no table', rectangle(1.9, 0.9, 1.8, 0.5), 1, 4],
  ['aslant, just past the corner', [at(-2, 1.9), at(1.9, -2), at(-2, -2)], 2, 8],
  ['beside the roof', rectangle(8, 0, 3, 3), 2, 8],
])('an obstacle %s', (_, obstacle, tables, modules) => {
  const layout = layOut(rectangle(0, 0, 8, 2), {}, obstacle);
  expect([layout.tables.length, layout.modules.length]).toEqual([tables, modules]);
});

test('no module hangs over a light well between the corners of its table', () => {
  const roof = [at(0, 0), at(4, 0), at(4, 2), at(1.5, 2), at(1.5, 1.5), at(0.5, 1.5), at(0.5, 2), at(0, 2)];
  const { modules } = layOut(roof);
  expect(firstCorners(modules).join(' ')).toBe('0,0 2,0 2,1');
  expect(modules[2]!.id).toMatch(/subPanel_3$/);
});

test('no module hangs over the edge in the angle of an L, where the inset does', () => {
  const roof = [at(0, 0), at(24, 0), at(24, 6), at(6, 6), at(6, 24), at(0, 24)];
  const { modules } = layOut(roof, { offset: '2', gridLayout1: '1', gridLayout2: '1' });
  expect(modules.length).toBeGreaterThan(40);
  const corners = inMetres(modules.flatMap(({ coordinates }) => coordinates));
  expect(corners.filter(([x, y]) => x > 6 && y > 6)).toEqual([]);
});

test('a roof with room for one table gets it, wherever the lattice falls', () => {
  const { modules } = layOut(rectangle(0, 0, 5, 3), { pitchDistanceMeter: '1.5', gridDistance: '0.4' });
  expect(firstCorners(modules).join(' ')).toBe('0.5,0.5 2.5,0.5 0.5,1.5 2.5,1.5');
});

test.each<[Partial<DesignInputs>, RegExp]>([
  [{ panelTilt: '90' }, /at least 1 cm/],
  [{ panelWidth: '0' }, /at least 1 cm/],
  [{ gridLayout1: '0' }, /at least 1 cm/],
  [{ gridLayout2: '-2', panelWidth: '-2' }, /at least 1 cm/],
  [{ panelWidth: '0.01', panelHeight: '0.01' }, /too many/],
  [{ panelWidth: '0.001', panelHeight: '0.001', gridLayout1: '9000', gridLayout2: '9000' }, /too many/],
  [{ gridLayout2: '40' }, /no table of this size fits/],
  [{ offset: '60' }, /no table of this size fits/],
])('with %j nothing is placed, and the reason is given', (inputs, problem) => {
  expect(layOut(rectangle(0, 0, 50, 50), inputs)).toEqual({
    tables: [],
    modules: [],
    problem: expect.stringMatching(problem),
  });
});

test('the rise of a table and the azimuth between two corners', () => {
  const inputs = { ...defaultInputs, panelTilt: '30', gridLayout1: '3', gridLayout2: '4' };
  expect(calculatePnlh(inputs)).toBeCloseTo(1.5);
  expect(calculatePnlh({ ...inputs, selectedGridPanelType: 'Vertical' })).toBeCloseTo(4);
  const towards = [at(0, 9), at(9, 0), at(0, -9), at(-9, 0)].map(second => calculateAzimuth(at(0, 0), second));
  expect(towards).toEqual(['180.00', '270.00', '360.00', '90.00']);
});
