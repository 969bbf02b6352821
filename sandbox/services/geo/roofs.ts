import type { Place } from '#/platform/map/projection';
import { buildingsOf, COLUMN, farmOf, PATCH, placeOf, ROW, spotOf, unbend } from './land';
import { roofPart } from './shapes';

/**
 * The building that stands on a place, as the satellite map draws it. `at` names a point of its roof, from -1 to 1
 * along the street and away from the north.
 */
export function roofAt(place: Place) {
  const { u, v } = unbend(spotOf(place));
  const building = [
    ...farmOf(Math.floor(u / PATCH), Math.floor(v / PATCH)),
    ...buildingsOf(Math.floor(u / COLUMN), Math.floor(v / ROW)),
  ].find(one => Math.abs(one.u - u) < one.width / 2 && Math.abs(one.v - v) < one.depth / 2);
  if (!building) return;
  const at = (across: number, down: number) => placeOf(roofPart(building, [across, down, across, down])[0]!);
  const side = Math.floor(building.look * 1000) % 10 < 5 ? 1 : -1;
  return {
    at,
    outline: roofPart(building).map(placeOf),
    stairs: [at(0.9 * side, -0.9), at(0.35 * side, -0.9), at(0.35 * side, -0.3), at(0.9 * side, -0.3)],
    tank: at(-0.72 * side, 0.6),
  };
}
