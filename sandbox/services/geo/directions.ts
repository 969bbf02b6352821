import type { Place } from '#/platform/map/projection';
import {
  bend,
  columnAt,
  fromTown,
  type Grid,
  isWater,
  nearestTown,
  placeOf,
  ROW,
  rowAt,
  spotOf,
  unbend,
  WIDTH,
} from './land';
import { stretch } from './shapes';

export type Way = { points: Place[]; metres: number; seconds: number };

const length = (corners: Grid[]) =>
  corners.slice(1).reduce((sum, { u, v }, n) => sum + Math.abs(u - corners[n]!.u) + Math.abs(v - corners[n]!.v), 0);

/** The corners of the way: out to the street, along streets and highways, and in from the street. */
function cornersBetween(from: Grid, to: Grid): Grid[] {
  const street = ({ v }: Grid) => rowAt(Math.round(v / ROW));
  const middleOf = (grid: Grid) => {
    const { east, south } = fromTown(nearestTown(grid), grid);
    return { u: Math.round(grid.u - east), v: Math.round(grid.v - south) };
  };
  const [start, end] = [middleOf(from), middleOf(to)];
  const out = [from, { u: from.u, v: street(from) }];
  const into = [{ u: to.u, v: street(to) }, to];
  if (start.u === end.u && start.v === end.v) {
    const avenue = columnAt(Math.round(to.u / 512) * 4);
    return [...out, { u: avenue, v: street(from) }, { u: avenue, v: street(to) }, ...into];
  }
  // Two highways cross in every town, so there are always two ways; the shorter one is taken.
  const [leave, arrive] = [
    { u: start.u, v: street(from) },
    { u: end.u, v: street(to) },
  ];
  const ways = [start.v, end.v].map(v => [...out, leave, { u: start.u, v }, { u: end.u, v }, arrive, ...into]);
  return length(ways[0]!) <= length(ways[1]!) ? ways[0]! : ways[1]!;
}

const FARTHEST = 8 * WIDTH;
const gridOf = (place: Place) => unbend(spotOf(place));

/** The way that a car takes. There is none over water or to the other end of the world. */
export function wayBetween(from: Place, to: Place): Way | undefined {
  const [start, end] = [gridOf(from), gridOf(to)];
  if (isWater(start) || isWater(end) || Math.hypot(start.u - end.u, start.v - end.v) > FARTHEST) return undefined;
  const metresPerUnit = (40_075_017 * Math.cos((from.latitude * Math.PI) / 180)) / (1024 * WIDTH);
  const corners = cornersBetween(start, end);
  const way = { points: [placeOf(bend(start))], metres: 0, seconds: 0 };
  for (const [n, corner] of corners.slice(1).entries()) {
    const spots = stretch(corners[n]!, corner, 160);
    const units = spots.slice(1).reduce((sum, { x, y }, at) => sum + Math.hypot(x - spots[at]!.x, y - spots[at]!.y), 0);
    if (units < 1) continue;
    way.points.push(...spots.slice(1).map(placeOf));
    way.metres += units * metresPerUnit;
    way.seconds += (units * metresPerUnit) / (units > 2000 ? 15 : 6); // on the highway, or in town
  }
  return way;
}

/** The order in which to visit the stops so that the whole way is short. */
export function bestOrder(start: Place, stops: Place[], end: Place): number[] {
  const grids = [...stops, start, end].map(gridOf);
  const [first, last] = [stops.length, stops.length + 1];
  const far = grids.map(from => grids.map(to => length(cornersBetween(from, to))));
  const total = (order: number[]) => [first, ...order].reduce((sum, stop, n) => sum + far[stop]![order[n] ?? last]!, 0);

  let order = stops.map((_, n) => n);
  for (let improved = true; improved;) {
    improved = false;
    for (let from = 0; from < order.length; from++) {
      for (let to = from + 1; to <= order.length; to++) {
        const turned = [...order.slice(0, from), ...order.slice(from, to).reverse(), ...order.slice(to)];
        const moved = [...order.slice(0, from), ...order.slice(from + 1, to), order[from]!, ...order.slice(to)];
        for (const other of [turned, moved]) {
          if (total(other) < total(order) - 1e-6) [order, improved] = [other, true];
        }
      }
    }
  }
  return order;
}

/** The text in which the map provider sends a line: differences of five decimals, in chunks of five bits. */
export function encodeLine(points: Place[]) {
  let text = '';
  let before = [0, 0];
  for (const { latitude, longitude } of points) {
    const now = [Math.round(latitude * 1e5), Math.round(longitude * 1e5)];
    for (const [n, value] of now.entries()) {
      const step = value - before[n]!;
      let rest = step < 0 ? ~(step << 1) : step << 1;
      for (; rest >= 0x20; rest >>= 5) text += String.fromCharCode((0x20 | (rest & 0x1f)) + 63);
      text += String.fromCharCode(rest + 63);
    }
    before = now;
  }
  return text;
}
