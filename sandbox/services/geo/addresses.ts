import type { Place } from '#/platform/map/projection';
import {
  bend,
  type Building,
  buildingsOf,
  COLUMN,
  COUNTRY,
  dice,
  farmOf,
  type Grid,
  inTown,
  isBuilt,
  isWater,
  localityAt,
  nearestTown,
  PATCH,
  patchAt,
  PATCHES,
  placeOf,
  purposeOf,
  ROW,
  spotOf,
  unbend,
  WIDTH,
  wrap,
} from './land';
import { roads, societies, state, towns, villageName } from './towns';

/** A postal address and where its door is. */
export type Address = Place & {
  /** House number or plot, neighbourhood, road and part of town, as far as the place has them. */
  number?: string;
  society?: string;
  road?: string;
  area?: string;
  city: string;
  taluka: string;
  district: string;
  pincode: string;
};

/** The named roads of a town lie every 512 units, from its middle outward. */
const NAMED = 4 * COLUMN;

function roadName({ u, v }: Grid, upright: boolean) {
  const town = nearestTown({ u, v });
  const [line, middle] = upright ? [u, town.column * COLUMN] : [v, town.row * ROW];
  const half = WIDTH / NAMED / 2;
  const fromMiddle = wrap(Math.round((line - middle) / NAMED) + half, 2 * half) - half;
  const turn = fromMiddle > 0 ? 2 * fromMiddle - 1 : -2 * fromMiddle;
  return roads[(2 * turn + (upright ? 1 : 0)) % roads.length]!;
}

function roadAt(grid: Grid) {
  const away = (line: number) => Math.abs(line - Math.round(line / NAMED) * NAMED);
  return roadName(grid, away(grid.u) < away(grid.v));
}

type Range = { west: number; east: number; north: number; south: number };

/** The names to write along the roads of a stretch of land: one between any two crossings. */
export function roadNames({ west, east, north, south }: Range) {
  const names: { grid: Grid; name: string; upright: boolean }[] = [];
  const add = (grid: Grid, upright: boolean) => {
    if (isBuilt(Math.floor(grid.u / PATCH), Math.floor(grid.v / PATCH)))
      names.push({ grid, name: roadName(grid, upright), upright });
  };
  for (let a = Math.floor(west / NAMED) - 1; a * NAMED < east + NAMED; a++) {
    for (let b = Math.floor(north / NAMED) - 1; b * NAMED < south + NAMED; b++) {
      add({ u: (a + 0.5) * NAMED, v: b * NAMED }, false);
      add({ u: a * NAMED, v: (b + 0.5) * NAMED }, true);
    }
  }
  return names;
}

/** The village of the nearest country crossing. */
export function villageAt({ u, v }: Grid) {
  const crossings = WIDTH / COUNTRY;
  const [a, b] = [wrap(Math.round(u / COUNTRY), crossings), wrap(Math.round(v / COUNTRY), crossings)];
  return villageName(dice(21, a, b), dice(22, a, b));
}

function nearest(buildings: Building[], { u, v }: Grid) {
  const far = (building: Building) => Math.hypot(building.u - u, building.v - v);
  return buildings.reduce<Building | undefined>(
    (best, building) => (best && far(best) <= far(building) ? best : building),
    undefined,
  );
}

const talukaOf = (town: string) => ({
  city: town,
  taluka: town,
  district: towns.find(({ name }) => name === town)!.district,
});

/** The address nearest to a place; on water there is none. */
export function addressAt(place: Place): Address | undefined {
  const grid = unbend(spotOf(place));
  if (isWater(grid)) return undefined;
  const [p, q] = [Math.floor(grid.u / PATCH), Math.floor(grid.v / PATCH)];
  const patch = patchAt(p, q);
  const at = (spot: Grid = grid) => placeOf(bend(spot));

  if (patch === 'town' || patch === 'village') {
    const [column, row] = [Math.floor(grid.u / COLUMN), Math.floor(grid.v / ROW)];
    const buildings = buildingsOf(column, row);
    const building = nearest(buildings, grid);
    const number = building && wrap(column, 2) * 64 + wrap(row, 4) * 16 + buildings.indexOf(building) + 1;
    const { town, name, number: part } = localityAt(grid);
    if (patch === 'village') {
      return {
        ...at(building),
        number: number ? `House ${number}` : undefined,
        area: villageAt(grid),
        ...talukaOf(town.name),
        pincode: String(town.pincode),
      };
    }
    const inWorks = purposeOf(column, row) === 'works';
    return {
      ...at(building),
      number: number ? `${inWorks ? 'Plot ' : ''}${number}` : undefined,
      society: inWorks
        ? undefined
        : societies[Math.floor(dice(23, wrap(p, PATCHES), wrap(q, PATCHES)) * societies.length)],
      road: roadAt(grid),
      area: name,
      ...talukaOf(town.name),
      pincode: String(town.pincode + part),
    };
  }

  const town = nearestTown(grid);
  return {
    ...at(farmOf(p, q)[0]),
    number: `Survey No. ${wrap(p, PATCHES) + 3 * wrap(q, PATCHES) + 1}`,
    area: villageAt(grid),
    ...talukaOf(town.name),
    pincode: String(town.pincode),
  };
}

/** The address in one line. */
export const lineOf = ({ number, society, road, area, city, pincode }: Address) =>
  `${[number, society, road, area, city].filter(Boolean).join(', ')}, ${state.name} ${pincode}, India`;

/**
 * A roof for sample data, the same for the same number: its address agrees with the map and the geocoder.
 * `use` is what stands there: a house, a factory for an industrial customer, or a farm near the town.
 */
export function siteIn(
  townName: string,
  number: number,
  use: 'houses' | 'works' | 'flats' | 'hall' | 'farm' = 'houses',
) {
  const town = towns.find(({ name }) => name === townName) ?? towns[0]!;
  for (let tries = 0; ; tries++) {
    const [across, down] = [dice(24, number, tries) - 0.5, dice(25, number, tries) - 0.5];
    const spread = (use === 'farm' ? 4 : 1.4) * town.radius;
    const near = inTown(town, across * spread, down * spread);
    const [column, row] = [Math.floor(near.u / COLUMN), Math.floor(near.v / ROW)];
    const isTown = patchAt(Math.floor(column / 2), Math.floor(row / 4)) === 'town';
    // A small town may have no such street: then any of its houses will do.
    const fits = isTown && (purposeOf(column, row) === use || tries > 200);
    const farm = use === 'farm' ? farmOf(Math.floor(near.u / PATCH), Math.floor(near.v / PATCH)).slice(0, 1) : [];
    const buildings = fits ? buildingsOf(column, row) : farm;
    const building = buildings[number % buildings.length];
    const address = building && addressAt(placeOf(bend(building)));
    if (address) return { ...address, state: state.name, address: lineOf(address) };
  }
}
