import { placeAt, type Place, type Point, worldAt } from '#/platform/map/projection';
import { type Town, towns } from './towns';

// The ground of the made-up region: what stands where. Nothing is stored; every question is answered from
// the numbers of the street or field concerned, so that a map tile and an address agree without knowing
// each other. The region is a square that repeats around the world: wherever a browser says you are, a
// roof to survey isn't far.

/** The region's width in its own unit, a little more than a metre. It fills one map tile at zoom 10. */
export const WIDTH = 32768;
const TILES = 1024;

/** A point on the flat map, in units from the north-west corner of the world. */
export type Spot = Point;

/** The same point measured along the streets, which are bent. */
export type Grid = { u: number; v: number };

export function spotOf(place: Place): Spot {
  const { x, y } = worldAt(place);
  return { x: x * TILES * WIDTH, y: y * TILES * WIDTH };
}

export function placeOf({ x, y }: Spot): Place {
  const { latitude, longitude } = placeAt({ x: x / TILES / WIDTH, y: y / TILES / WIDTH });
  return { latitude: Number(latitude.toFixed(7)), longitude: Number(longitude.toFixed(7)) };
}

const wave = (times: number, shift: number, along: number) => Math.sin((2 * Math.PI * times * along) / WIDTH + shift);

const sway = ({ u, v }: Grid): Spot => ({
  x: 800 * wave(1, 0.7, v) + 160 * wave(1, 0, 3 * v + u) + 30 * wave(9, 2, v),
  y: 800 * wave(1, 2.1, u) + 160 * wave(1, 1, 3 * u - v) + 30 * wave(9, 0, u),
});
const swayAtStart = sway({ u: 0, v: 0 });

/**
 * Where a point of the street grid lies.
 * The town at its start stands on 0° north, 0° east, where a map without a position opens.
 */
export function bend(grid: Grid): Spot {
  const { x, y } = sway(grid);
  return { x: grid.u + x - swayAtStart.x, y: grid.v + y - swayAtStart.y };
}

export function unbend({ x, y }: Spot): Grid {
  const grid = { u: x, v: y };
  for (let round = 0; round < 12; round++) {
    const reached = bend(grid);
    grid.u += x - reached.x;
    grid.v += y - reached.y;
  }
  return grid;
}

/** A number from 0 up to 1 that is always the same for the same question. */
export function dice(question: number, a: number, b = 0) {
  let mixed = Math.imul(question + 1, 0x9e3779b1) ^ Math.imul(a + 1, 0x85ebca6b) ^ Math.imul(b + 1, 0xc2b2ae35);
  mixed = Math.imul(mixed ^ (mixed >>> 15), 0x2c1b3c6d);
  mixed = Math.imul(mixed ^ (mixed >>> 12), 0x297a2d39);
  return ((mixed ^ (mixed >>> 15)) >>> 0) / 2 ** 32;
}

export const wrap = (number: number, count: number) => ((number % count) + count) % count;

// Streets run along columns and rows. Two columns and four rows enclose a patch, which is built up as a
// whole or is farmland.
export const COLUMN = 128;
export const ROW = 64;
export const PATCH = 256;
const COLUMNS = WIDTH / COLUMN;
const ROWS = WIDTH / ROW;
export const PATCHES = WIDTH / PATCH;

export const columnAt = (column: number) =>
  column * COLUMN + (column % 2 ? (dice(1, wrap(column, COLUMNS)) - 0.5) * 30 : 0);
export const rowAt = (row: number) => row * ROW + (row % 4 ? (dice(2, wrap(row, ROWS)) - 0.5) * 14 : 0);

export type Road = 'highway' | 'avenue' | 'street';
export const roadWidth: Record<Road, number> = { highway: 18, avenue: 12, street: 7 };

const highwayColumns = new Set(towns.map(({ column }) => column));
const highwayRows = new Set(towns.map(({ row }) => row));

export function columnRoad(column: number): Road {
  if (highwayColumns.has(wrap(column, COLUMNS))) return 'highway';
  return column % 4 ? 'street' : 'avenue';
}
export function rowRoad(row: number): Road {
  if (highwayRows.has(wrap(row, ROWS))) return 'highway';
  return row % 8 ? 'street' : 'avenue';
}

/** Country roads join the crossings of every 16th column and 32nd row; not all of them were ever built. */
export const COUNTRY = 2048;
export const hasCountryRoad = (across: number, down: number, way: 'east' | 'south') => {
  const [a, b] = [wrap(across, WIDTH / COUNTRY), wrap(down, WIDTH / COUNTRY)];
  return dice(way === 'east' ? 3 : 4, a, b) < 0.62;
};

/** The distance from the middle of a town to the nearest of its repetitions, east and south. */
export function fromTown(town: Town, { u, v }: Grid) {
  const half = WIDTH / 2;
  return {
    east: wrap(u - town.column * COLUMN + half, WIDTH) - half,
    south: wrap(v - town.row * ROW + half, WIDTH) - half,
  };
}

// Among the region's repetitions this one is home: the places that a search finds lie in it.
const HOME = { column: 716 * COLUMNS, row: 445 * ROWS };

/** A point of a town in the home region, by how far east and south of its middle it lies. */
export const inTown = (town: Town, east = 0, south = 0): Grid => ({
  u: (HOME.column + town.column) * COLUMN + east,
  v: (HOME.row + town.row) * ROW + south,
});

export function nearestTown(grid: Grid) {
  const far = (town: Town) => {
    const { east, south } = fromTown(town, grid);
    return Math.hypot(east, south) / town.radius;
  };
  return towns.reduce((nearest, town) => (far(town) < far(nearest) ? town : nearest));
}

// The river runs from north to south and through a lake.
export const RIVER_WIDTH = 84;
export const riverAt = (v: number) => 21400 + 650 * wave(1, 1, v) + 260 * wave(3, 0, v) + 60 * wave(11, 0, v);
const lakeRow = 27900;
export const lake = { u: riverAt(lakeRow), v: lakeRow, radius: 620 };
export const shoreAt = (angle: number) =>
  lake.radius * (1 + 0.16 * Math.sin(2 * angle + 1) + 0.07 * Math.sin(5 * angle));

/** How far a point lies from the water; negative in it. */
function fromWater({ u, v }: Grid) {
  const [across, down] = [wrap(u, WIDTH), wrap(v, WIDTH)];
  const toLake = Math.hypot(across - lake.u, down - lake.v) - shoreAt(Math.atan2(down - lake.v, across - lake.u));
  return Math.min(Math.abs(across - riverAt(down)) - RIVER_WIDTH / 2, toLake);
}
export const isWater = (grid: Grid) => fromWater(grid) < 0;

type Patch = 'town' | 'village' | 'field' | 'bank';

function judge(p: number, q: number): Patch {
  const middle = { u: (p + 0.5) * PATCH, v: (q + 0.5) * PATCH };
  if (fromWater(middle) < 170) return 'bank';
  const town = nearestTown(middle);
  const { east, south } = fromTown(town, middle);
  const angle = Math.atan2(south, east);
  const edge =
    town.radius *
    (1 + 0.14 * Math.sin(3 * angle + town.column) + 0.1 * Math.sin(7 * angle) + 0.25 * (dice(5, p, q) - 0.5));
  if (Math.hypot(east, south) < edge) return 'town';
  const crossing = { a: Math.round(middle.u / COUNTRY), b: Math.round(middle.v / COUNTRY) };
  const toCrossing = Math.hypot(middle.u - crossing.a * COUNTRY, middle.v - crossing.b * COUNTRY);
  return hasVillage(crossing.a, crossing.b) && toCrossing < 320 + 140 * dice(6, p, q) ? 'village' : 'field';
}

const hasVillage = (a: number, b: number) => dice(7, wrap(a, WIDTH / COUNTRY), wrap(b, WIDTH / COUNTRY)) < 0.4;

const patches: Patch[] = [];
export function patchAt(p: number, q: number): Patch {
  const [a, b] = [wrap(p, PATCHES), wrap(q, PATCHES)];
  return (patches[b * PATCHES + a] ??= judge(a, b));
}
export const isBuilt = (p: number, q: number) => ['town', 'village'].includes(patchAt(p, q));

/** A building by its middle in the street grid; its sides follow the street. */
export type Building = Grid & {
  kind: 'house' | 'flats' | 'hall' | 'shed';
  width: number;
  depth: number;
  /** Chooses colour and details. */
  look: number;
};

/** The ground between two columns and two rows, without the streets. */
export function blockAt(column: number, row: number) {
  const west = columnAt(column) + roadWidth[columnRoad(column)] / 2 + 3;
  const east = columnAt(column + 1) - roadWidth[columnRoad(column + 1)] / 2 - 3;
  const north = rowAt(row) + roadWidth[rowRoad(row)] / 2 + 3;
  const south = rowAt(row + 1) - roadWidth[rowRoad(row + 1)] / 2 - 3;
  return { west, east, north, south };
}

type Purpose = 'houses' | 'flats' | 'hall' | 'works' | 'park';

/** What the block south-east of a crossing is used for. */
export function purposeOf(column: number, row: number): Purpose {
  const [i, j] = [wrap(column, COLUMNS), wrap(row, ROWS)];
  const luck = dice(8, i, j);
  if (patchAt(Math.floor(column / 2), Math.floor(row / 4)) === 'village') return luck < 0.06 ? 'hall' : 'houses';
  if (localityAt({ u: (column + 0.5) * COLUMN, v: (row + 0.5) * ROW }).built === 'works')
    return luck < 0.1 ? 'park' : 'works';
  if (luck < 0.06) return 'park';
  if (luck < 0.11) return 'hall';
  return luck < 0.26 ? 'flats' : 'houses';
}

/** The part of the nearest town in which a point lies. */
export function localityAt(grid: Grid) {
  const town = nearestTown(grid);
  const from = fromTown(town, grid);
  const far = ([, east, south]: Town['localities'][number]) => Math.hypot(from.east - east, from.south - south);
  const nearest = town.localities.reduce((best, locality) => (far(locality) < far(best) ? locality : best));
  return { town, name: nearest[0], number: town.localities.indexOf(nearest), built: nearest[3] };
}

/** Buildings stand in rows: how many beside each other, how many rows, and the gap between them. */
const rowsOf: Record<Purpose, [beside: number, deep: number, gap: number]> = {
  houses: [8, 2, 2],
  flats: [4, 2, 6],
  hall: [2, 1, 14],
  works: [2, 1, 7],
  park: [0, 0, 0],
};
const kindOf = { houses: 'house', flats: 'flats', hall: 'hall', works: 'shed', park: 'hall' } as const;

export function buildingsOf(column: number, row: number): Building[] {
  const { west, east, north, south } = blockAt(column, row);
  const purpose = purposeOf(column, row);
  const [beside, deep, gap] = rowsOf[purpose];
  const empty = patchAt(Math.floor(column / 2), Math.floor(row / 4)) === 'village' ? 0.45 : 0.07;
  const [plotWidth, plotDepth] = [(east - west) / beside, (south - north) / deep];
  const buildings: Building[] = [];
  for (let number = 0; number < beside * deep; number++) {
    const luck = (question: number) => dice(question, wrap(column, COLUMNS) * 16 + number, wrap(row, ROWS));
    if (luck(9) < empty) continue;
    const width = (plotWidth - gap) * (0.82 + 0.18 * luck(10));
    const depth = (plotDepth - gap) * (0.62 + 0.3 * luck(11));
    const [across, down] = [number % beside, Math.floor(number / beside)];
    // Fronts are in line with the street; what is left of the plot lies behind.
    const front = down === 0 ? north + depth / 2 + 1 : south - depth / 2 - 1;
    const v = deep === 1 ? (north + south) / 2 : front;
    buildings.push({ u: west + (across + 0.5) * plotWidth, v, width, depth, kind: kindOf[purpose], look: luck(12) });
  }
  return buildings;
}

/** The farm of a field, when it has one: the house and its shed. */
export function farmOf(p: number, q: number): Building[] {
  const luck = (question: number) => dice(question, wrap(p, PATCHES), wrap(q, PATCHES));
  if (patchAt(p, q) !== 'field' || luck(13) > 0.5) return [];
  const [u, v] = [p * PATCH + 50 + 150 * luck(14), q * PATCH + 40 + 170 * luck(15)];
  return [
    { u, v, width: 13 + 6 * luck(16), depth: 10 + 4 * luck(17), kind: 'house', look: luck(18) },
    { u: u + 24, v: v + 4, width: 12, depth: 7 + 4 * luck(19), kind: 'shed', look: luck(20) },
  ];
}
