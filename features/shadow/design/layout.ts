import { leadingNumber } from '#/core/values/conversions';
import { type Place, type Point, projectionOf } from '#/platform/map/projection';
import { type DesignInputs, type Measures, measuresOf } from './inputs';
import { createInsetPolygon, type Panel, type WorkArea } from './plan';
import { type Box, boxesMeet, contains, cornersWithin, cuts, overlaps, type Ring, ringOf } from './plane';

export type Layout = {
  tables: Panel[];
  modules: Panel[];
  /** Why nothing is placed, in the user's words. */
  problem?: string;
};

const SMALLEST = 0.01; // metres of a table's side
const SLACK = 0.002; // metres that a table may reach over a line: rounding must not cost the column along an edge
const MOST_PLACES = 250_000; // that are tried for a table
const MOST_MODULES = 20_000; // some 6 MW, and more than a phone's map draws
const AT_ZOOM_0 = 156543.03392; // metres to a point of the map at the equator

const nothing = (problem: string): Layout => ({ tables: [], modules: [], problem });
const TOO_SMALL = 'Nothing was placed: seen from above, a table must be at least 1 cm wide and deep.';
const TOO_MANY = 'Nothing was placed: these would be too many panels for one work area.';
const NO_ROOM = 'Nothing was placed: no table of this size fits into the work area.';

/** A map around a place on which a point is a metre, turned so that `heading` is up. */
function sheetAround(origin: Place, heading: number) {
  const zoom = Math.log2(AT_ZOOM_0 * Math.cos((origin.latitude * Math.PI) / 180));
  return projectionOf({ ...origin, zoom, heading }, { x: 0, y: 0 });
}

/** Of the lengths `size` that begin at `start` and every `step` before and after it, those between two limits. */
function runOf(start: number, step: number, size: number, from: number, to: number) {
  const first = Math.ceil((from - SLACK - start) / step);
  const last = Math.floor((to + SLACK - size - start) / step);
  return { first: start + first * step, step, count: Math.max(0, last - first + 1) };
}

const boxAt = (left: number, bottom: number, width: number, depth: number): Box => ({
  left: left + SLACK,
  right: left + width - SLACK,
  top: bottom - depth + SLACK,
  bottom: bottom - SLACK,
});

/** A work area on a sheet turned by the azimuth, where every table is an upright box. */
type Ground = {
  id: string;
  inset: Ring;
  /** What a table must stand within. */
  limits: Ring[];
  obstacles: Ring[];
  placeAt: (point: Point) => Place;
};

/** Fills a work area with tables, and each table with those of its modules that are clear of the obstacles. */
export function generateGrid({ id, coordinates }: WorkArea, inputs: DesignInputs, obstacleOutlines: Place[][]): Layout {
  const measures = measuresOf(inputs);
  const { width, depth, azimuth } = measures;
  if (width < SMALLEST || depth < SMALLEST) return nothing(TOO_SMALL);
  if (coordinates.length < 3) return nothing(NO_ROOM);

  const corners = createInsetPolygon(coordinates, inputs.offset);
  const { pixelAt, placeAt } = sheetAround(corners[0]!, azimuth);
  const onSheet = (outline: Place[]) => ringOf(outline.map(pixelAt));
  const inset = onSheet(corners);
  // In the angle of an L or a U the inset reaches over the roof's edge. Only a negative offset is meant to.
  const limits = leadingNumber(inputs.offset) > 0 ? [inset, onSheet(coordinates)] : [inset];
  const ground = { id, inset, limits, obstacles: obstacleOutlines.map(onSheet), placeAt };

  // The lattice hangs 16 tables west and 10 south of the inset's bounds, and turns about its first corner.
  const bounds = ringOf(corners.map(sheetAround(corners[0]!, 0).pixelAt)).box;
  const layout = fill(ground, measures, { x: bounds.left - 16 * width, y: bounds.bottom + 10 * depth });
  if (layout.problem !== NO_ROOM) return layout;

  // It may straddle a small roof that has room for a table in its middle.
  const { left, right, top, bottom } = inset.box;
  return fill(ground, measures, { x: (left + right - width) / 2, y: (top + bottom + depth) / 2 });
}

/** Places tables row by row from the front, on the lattice in which one has its front left corner at `start`. */
function fill({ id, inset, limits, obstacles, placeAt }: Ground, measures: Measures, start: Point): Layout {
  const { rows, columns, width, depth, moduleWidth, moduleDepth, rowGap, columnGap } = measures;
  const across = runOf(start.x, width + columnGap, width, inset.box.left, inset.box.right);
  const upward = runOf(-start.y, depth + rowGap, depth, -inset.box.bottom, -inset.box.top);
  if (Math.max(1, across.count) * upward.count > MOST_PLACES) return nothing(TOO_MANY);

  const panelAt = (name: string, x: number, y: number, right: number, top: number): Panel => ({
    polygonId: id,
    id: name,
    coordinates: [placeAt({ x, y }), placeAt({ x: right, y }), placeAt({ x: right, y: top }), placeAt({ x, y: top })],
  });

  const tables: Panel[] = [];
  const modules: Panel[] = [];
  for (let row = 0; row < upward.count; row++) {
    for (let column = 0; column < across.count; column++) {
      const left = across.first + column * across.step;
      const bottom = -(upward.first + row * upward.step);
      const box = boxAt(left, bottom, width, depth);
      if (limits.some(limit => cornersWithin(limit, box) < 4)) continue;
      const near = obstacles.filter(obstacle => boxesMeet(obstacle.box, box));
      if (near.some(obstacle => cornersWithin(obstacle, box) > 0)) continue;
      if ((tables.length + 1) * rows * columns > MOST_MODULES) return nothing(TOO_MANY);

      const table = panelAt(`${id}__panel__${tables.length + 1}`, left, bottom, left + width, bottom - depth);
      const before = modules.length;
      for (let place = 0; place < rows * columns; place++) {
        const x = left + (place % columns) * moduleWidth;
        const y = bottom - Math.floor(place / columns) * moduleDepth;
        const own = boxAt(x, y, moduleWidth, moduleDepth);
        // A table may span a light well with all four corners on the roof.
        const isOnRoof = limits.every(limit => !cuts(limit, own) && contains(limit, own.left, own.top));
        if (!isOnRoof || near.some(obstacle => overlaps(obstacle, own))) continue;
        const name = `${table.id}_panel_subPanel_${modules.length - before + 1}`;
        modules.push(panelAt(name, x, y, x + moduleWidth, y - moduleDepth));
      }
      if (modules.length > before) tables.push(table);
    }
  }
  return tables.length ? { tables, modules } : nothing(NO_ROOM);
}
