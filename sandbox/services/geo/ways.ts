import {
  bend,
  COLUMN,
  columnAt,
  columnRoad,
  COUNTRY,
  hasCountryRoad,
  isBuilt,
  lake,
  PATCH,
  riverAt,
  type Road,
  ROW,
  rowAt,
  rowRoad,
  shoreAt,
  type Spot,
  WIDTH,
} from './land';
import { stretch } from './shapes';
import type { Sheet } from './sheet';

/** Roads and water, which both kinds of map draw alike. */
export function drawWays(sheet: Sheet) {
  drawWater(sheet);
  drawThroughRoads(sheet);
  if (sheet.zoom >= 12) {
    for (const [p, q] of sheet.patches()) if (isBuilt(p, q)) drawStreets(sheet, p, q);
  }
}

function drawWater(sheet: Sheet) {
  const { north, south } = sheet.range();
  const step = Math.max(32, 4 / sheet.scale);
  for (const { u, v } of sheet.regions()) {
    const course: Spot[] = [];
    const [from, to] = [Math.max(v, Math.floor(north / step) * step), Math.min(v + WIDTH, south + step)];
    for (let at = from; at <= to; at += step) course.push(bend({ u: u + riverAt(at), v: at }));
    sheet.line('river', course);
    const shore = Array.from({ length: 72 }, (_, n) => {
      const angle = (n * Math.PI) / 36;
      return bend({
        u: u + lake.u + shoreAt(angle) * Math.cos(angle),
        v: v + lake.v + shoreAt(angle) * Math.sin(angle),
      });
    });
    sheet.area('lake', shore);
  }
}

// Lines of different tiles meet because their bends don't depend on the tile.
function drawThroughRoads(sheet: Sheet) {
  const { west, east, north, south } = sheet.range();
  const step = sheet.zoom < 13 ? 512 : 128;
  for (let a = Math.floor(west / COUNTRY); a * COUNTRY < east && sheet.zoom > 10; a++) {
    for (let b = Math.floor(north / COUNTRY); b * COUNTRY < south; b++) {
      const [u, v] = [a * COUNTRY, b * COUNTRY];
      if (hasCountryRoad(a, b, 'east')) sheet.line('country', stretch({ u, v }, { u: u + COUNTRY, v }, step));
      if (hasCountryRoad(a, b, 'south')) sheet.line('country', stretch({ u, v }, { u, v: v + COUNTRY }, step));
    }
  }
  const [top, bottom] = [Math.floor(north / step) * step, Math.ceil(south / step) * step];
  for (let column = Math.floor(west / COLUMN); column * COLUMN < east; column++) {
    if (columnRoad(column) === 'highway')
      sheet.line('highway', stretch({ u: columnAt(column), v: top }, { u: columnAt(column), v: bottom }, step));
  }
  const [left, right] = [Math.floor(west / step) * step, Math.ceil(east / step) * step];
  for (let row = Math.floor(north / ROW); row * ROW < south; row++) {
    if (rowRoad(row) === 'highway')
      sheet.line('highway', stretch({ u: left, v: rowAt(row) }, { u: right, v: rowAt(row) }, step));
  }
}

function drawStreets(sheet: Sheet, p: number, q: number) {
  const [u, v] = [p * PATCH, q * PATCH];
  const seen = (road: Road) => road === 'avenue' || (road === 'street' && sheet.zoom >= 14);
  // The last line belongs to the neighbour, when there is one to draw it.
  const [lastColumn, lastRow] = [2 * p + (isBuilt(p + 1, q) ? 1 : 2), 4 * q + (isBuilt(p, q + 1) ? 3 : 4)];
  for (let column = 2 * p; column <= lastColumn; column++) {
    const road = columnRoad(column);
    if (seen(road)) sheet.line(road, stretch({ u: columnAt(column), v }, { u: columnAt(column), v: v + PATCH }, 64));
  }
  for (let row = 4 * q; row <= lastRow; row++) {
    const road = rowRoad(row);
    if (seen(road)) sheet.line(road, stretch({ u, v: rowAt(row) }, { u: u + PATCH, v: rowAt(row) }, 64));
  }
}
