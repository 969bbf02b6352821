/*
 * Draws a tile of the ordinary map: ground and houses patch by patch, then the ways, then the
 * names. Shapes are gathered in layers and painted in the order of the table of looks, while names
 * are kept apart and lie above them all. The zoom decides which houses, road edges and names
 * appear, so that small scales stay readable.
 */
import { roadNames, villageAt } from './addresses';
import {
  bend,
  blockAt,
  buildingsOf,
  COLUMN,
  columnAt,
  COUNTRY,
  dice,
  farmOf,
  type Grid,
  isBuilt,
  PATCH,
  PATCHES,
  patchAt,
  RIVER_WIDTH,
  roadWidth,
  ROW,
  rowAt,
  purposeOf,
} from './land';
import { directionAt, plot, roofPart } from './shapes';
import type { Sheet } from './sheet';
import { type Town, towns } from './towns';
import { drawWays } from './ways';

/** The tile of the ordinary map: streets, houses, green, water and names. */
export function streetMap(sheet: Sheet) {
  const { zoom, scale, stroke } = sheet;
  for (const [p, q] of sheet.patches()) {
    const [u, v] = [p * PATCH, q * PATCH];
    if (isBuilt(p, q)) {
      sheet.area('town', plot(u, v, u + PATCH, v + PATCH));
      if (zoom >= 13) drawBlocks(sheet, p, q);
    } else {
      if (patchAt(p, q) === 'bank' || isWood(p, q)) sheet.area('green', plot(u, v, u + PATCH, v + PATCH));
      if (zoom >= 16) for (const building of farmOf(p, q)) sheet.area('building', roofPart(building));
    }
  }
  drawWays(sheet);
  drawNames(sheet);

  // Adds 2.4 points whatever the zoom, given in land units because `stroke` multiplies by the
  // scale again. Half of it, 1.2 points, shows on each side of the road.
  const edge = (width: number) => width + 2.4 / scale;
  const { highway, avenue, street } = roadWidth;
  return sheet.picture('#f5f3ee', {
    green: 'fill="#dcebd0"',
    town: 'fill="#ebe9e4" stroke="#ebe9e4"',
    park: 'fill="#cbe5bd"',
    works: 'fill="#e3e0e5"',
    lake: 'fill="#a9d3e8"',
    river: stroke('#a9d3e8', RIVER_WIDTH, 1.5),
    ...(zoom >= 15 && {
      'street/edge': stroke('#d9d6cf', edge(street), 2.6),
      'avenue/edge': stroke('#d0ccc4', edge(avenue), 3.4),
    }),
    'country/edge': stroke('#d3cfc6', edge(street), zoom < 12 ? 1.2 : 3),
    'highway/edge': stroke('#e3bd62', edge(highway), zoom < 12 ? 1.6 : 4.4),
    street: stroke('#ffffff', street, 0.8),
    country: stroke('#ffffff', street, zoom < 12 ? 0.8 : 1.8),
    avenue: stroke('#ffffff', avenue, 1.4),
    highway: stroke('#fbdf98', highway, zoom < 12 ? 1.2 : 3),
    building: `fill="#dad5cc" stroke="#c3bdb2" stroke-width="${zoom > 17 ? 1 : 0.5}"`,
    landmark: 'fill="#b5653a" stroke="#fff" stroke-width="1.5"',
  });
}

/**
 * Dividing by 3 lets up to 3 × 3 patches share one throw, so woods form larger squares: patches 3,
 * 4 and 5 all ask for number 1. The doubled remainder brings negative numbers into range first, so
 * -1 becomes PATCHES - 1.
 */
const isWood = (p: number, q: number) =>
  dice(
    30,
    Math.floor((((p % PATCHES) + PATCHES) % PATCHES) / 3),
    Math.floor((((q % PATCHES) + PATCHES) % PATCHES) / 3),
  ) < 0.1;

function drawBlocks(sheet: Sheet, p: number, q: number) {
  for (let column = 2 * p; column < 2 * p + 2; column++) {
    for (let row = 4 * q; row < 4 * q + 4; row++) {
      if (!sheet.shows(bend({ u: columnAt(column) + COLUMN / 2, v: rowAt(row) + ROW / 2 }), 90)) continue;
      const purpose = purposeOf(column, row);
      const { west, east, north, south } = blockAt(column, row);
      if (purpose === 'park' || purpose === 'works') sheet.area(purpose, plot(west, north, east, south));
      if (sheet.zoom >= 16) for (const building of buildingsOf(column, row)) sheet.area('building', roofPart(building));
    }
  }
}

function drawNames(sheet: Sheet) {
  const { zoom } = sheet;
  // A town may lie in the tile though its region begins outside, and a name may reach in from a
  // neighbour. Below zoom 12 a name covers more land, hence the larger reach; `label` drops what
  // stays out of sight.
  for (const region of sheet.regions(zoom < 12 ? 4000 : 1500))
    for (const town of towns) drawTownNames(sheet, town, region);
  if (zoom >= 13 && zoom < 17) drawVillageNames(sheet);
  if (zoom < 16) return;
  for (const { grid, name, upright } of roadNames(sheet.range())) {
    const { cos, sin } = directionAt(grid, upright);
    // Names along columns wait for zoom 17. Their direction runs towards smaller `v`, so a sine of
    // -1 turns the text by -90 degrees and it reads upwards.
    if (zoom > 16 || !upright)
      sheet.label(bend(grid), name, { size: 11, color: '#7a7f85', turn: (Math.atan2(sin, cos) * 180) / Math.PI });
  }
}

function drawTownNames(sheet: Sheet, town: Town, region: Grid) {
  const { zoom } = sheet;
  const at = (east: number, south: number) =>
    bend({ u: region.u + town.column * COLUMN + east, v: region.v + town.row * ROW + south });
  if (zoom < 15)
    sheet.label(at(0, 0), town.name, { size: town.radius > 2000 ? 15 : 13, color: '#2d3236', weight: 600 });
  if (zoom >= 14 && zoom < 18) {
    // The part in the middle would lie under the town's own name.
    for (const [name, east, south] of town.localities.slice(zoom < 15 ? 1 : 0))
      sheet.label(at(east, south), name, { size: 13, color: '#6b6f75' });
  }
  if (zoom < 16) return;
  for (const [name, east, south] of town.landmarks) {
    // Dividing by the scale undoes the multiplication in `circle`, so the dot has a radius of 4
    // points at each zoom.
    sheet.circle('landmark', at(east, south), 4 / sheet.scale);
    sheet.label(at(east, south), name, { size: 11, color: '#8a4b2a', lift: -14 });
  }
}

function drawVillageNames(sheet: Sheet) {
  const { west, east, north, south } = sheet.range();
  // Rounding outwards takes in crossings just beyond the range: from 2.3 to 4.1 the loop visits 2
  // to 5.
  for (let a = Math.floor(west / COUNTRY); a <= Math.ceil(east / COUNTRY); a++) {
    for (let b = Math.floor(north / COUNTRY); b <= Math.ceil(south / COUNTRY); b++) {
      const crossing = { u: a * COUNTRY, v: b * COUNTRY };
      if (patchAt(crossing.u / PATCH, crossing.v / PATCH) === 'village')
        sheet.label(bend(crossing), villageAt(crossing), { size: 12, color: '#6b6f75' });
    }
  }
}
