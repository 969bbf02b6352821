/*
 * Draws a satellite tile by adding shapes to named layers of the sheet, patch by patch, then the
 * ways, and last handing over a table with the look of each layer. The order of that table decides
 * what covers what, not the order of the calls. Detail grows with the zoom: blocks come at 13,
 * farm trees at 15, single houses at 16 and roof tops at 17. Chances are drawn from `dice` with
 * wrapped numbers, so each repetition of the region asks for the same ones.
 */
import {
  bend,
  blockAt,
  type Building,
  buildingsOf,
  COLUMN,
  columnAt,
  dice,
  farmOf,
  type Grid,
  isBuilt,
  PATCH,
  patchAt,
  PATCHES,
  purposeOf,
  RIVER_WIDTH,
  roadWidth,
  ROW,
  rowAt,
  wrap,
} from './land';
import { plot, roofPart } from './shapes';
import type { Sheet } from './sheet';
import { drawWays } from './ways';

const fields = ['#7d8f55', '#8c9a5e', '#6b8148', '#a3976a', '#b3a275', '#93875c', '#5f7a43', '#9fa56c'];
const roofs = ['#c9c5bc', '#d8d4cb', '#b9b4aa', '#c7b9a4', '#dcd3c2', '#b5a796', '#a9a7a3', '#c08f77'];
const sheds = ['#8fb0c4', '#b9c4ca', '#a7b7a9', '#c3bfb8'];

/** The tile of the satellite map. From zoom 17 on a roof shows what stands on it. */
export function skyMap(sheet: Sheet) {
  // `stroke` is an arrow function held by the sheet, so it still finds its scale when taken out
  // like this.
  const { zoom, scale, stroke } = sheet;
  for (const [p, q] of sheet.patches()) {
    const [u, v] = [p * PATCH, q * PATCH];
    if (isBuilt(p, q)) {
      sheet.area('town', plot(u, v, u + PATCH, v + PATCH));
      if (zoom >= 13) drawBlocks(sheet, p, q);
    } else if (zoom >= 12) {
      drawFields(sheet, p, q);
    } else if (dice(39, wrap(p, PATCHES), wrap(q, PATCHES)) < 0.12) {
      // From afar, farmland is one colour with a few darker groves.
      sheet.area('bank', plot(u, v, u + 2 * PATCH, v + PATCH));
    }
  }
  drawWays(sheet);

  const { highway, avenue, street } = roadWidth;
  // Makes one layer per colour, "field0", "field1" and so on, which are the names that
  // `drawFields` and `drawRoof` put together from an index.
  const looks = (name: string, colors: string[], more = '') =>
    Object.fromEntries(colors.map((color, n) => [`${name}${n}`, `fill="${color}"${more}`]));
  const haze = zoom < 14 ? ' fill-opacity=".5"' : '';
  // Later entries cover earlier ones. The town has to follow the bank, whose groves are two
  // patches wide from afar and may run into a built patch. An "/edge" entry draws the same lines
  // wider and must come before the plain one, which leaves a border showing on both sides.
  return sheet.picture('#8c9a5e', {
    ...looks('field', fields, haze),
    bank: `fill="#6f8a4c"${haze}`,
    town: 'fill="#b4a993" stroke="#b4a993"',
    furrow: 'fill="none" stroke="#4c5a2c" stroke-opacity=".16" stroke-width="1.2"',
    yard: 'fill="#bcae8f"',
    park: 'fill="#7b9656"',
    lake: 'fill="#4f7379"',
    river: stroke('#56797a', RIVER_WIDTH, 1.5),
    'country/edge': stroke('#a3977c', street + 5, 1.2),
    'highway/edge': stroke('#a89e88', highway + 7, 1.6),
    street: stroke('#a19c93', street, 0.6),
    country: stroke('#8f8b84', street, 0.8),
    avenue: stroke('#8f8c87', avenue, 1),
    highway: stroke('#84827f', highway, 1.4),
    ...(zoom >= 17 && { 'highway/middle': stroke('#d8d4c6', 0.4, 0.5) }),
    shade: 'fill="#1f2419" fill-opacity=".38"',
    ...looks('roof', roofs),
    ...looks('shed', sheds),
    parapet: `fill="none" stroke="#f3efe6" stroke-opacity=".75" stroke-width="${(0.35 * scale).toFixed(1)}" stroke-linejoin="miter"`,
    ridge: `fill="none" stroke="#5c676c" stroke-opacity=".35" stroke-width="${(0.15 * scale).toFixed(1)}"`,
    low: 'fill="#1f2419" fill-opacity=".32"',
    stair: 'fill="#e4dfd5"',
    panel: `fill="#26324f" stroke="#8d99b5" stroke-width="${(0.08 * scale).toFixed(2)}"`,
    tank: 'fill="#23272a"',
    tankLight: 'fill="#eceae4"',
    treeShade: 'fill="#1f2419" fill-opacity=".3"',
    tree: 'fill="#4c6b34"',
    treeTop: 'fill="#668546"',
  });
}

/**
 * Question numbers keep the choices apart: 40 and 41 shape the strips, 42 and up colour them, and
 * the hundreds place the trees. A loop of trees must stay below 100 turns, or its questions run
 * into the next hundred.
 */
function drawFields(sheet: Sheet, p: number, q: number) {
  const luck = (question: number) => dice(question, wrap(p, PATCHES), wrap(q, PATCHES));
  const [u, v] = [p * PATCH, q * PATCH];
  if (patchAt(p, q) === 'bank') {
    sheet.area('bank', plot(u, v, u + PATCH, v + PATCH));
    if (sheet.zoom >= 15)
      for (let n = 0; n < 40; n++)
        drawTree(sheet, { u: u + PATCH * luck(100 + n), v: v + PATCH * luck(200 + n) }, 3 + 4 * luck(300 + n));
    return;
  }
  // A throw of 0.6 gives 1 + floor(2.4) = 3 strips, each a third of the patch.
  const strips = sheet.zoom < 13 ? 1 : 1 + Math.floor(luck(40) * 4);
  const lying = luck(41) < 0.5;
  const strip = (from: number, to: number) =>
    lying ? plot(u, v + from, u + PATCH, v + to) : plot(u + from, v, u + to, v + PATCH);
  for (let n = 0; n < strips; n++) {
    sheet.area(
      `field${Math.floor(luck(42 + n) * fields.length)}`,
      strip((n * PATCH) / strips, ((n + 1) * PATCH) / strips),
    );
  }
  if (sheet.zoom < 15) return;
  // A strip from a line to itself has no area, but its outline is stroked by the furrow's look.
  // Using `strip` keeps the furrows parallel to the fields.
  if (sheet.zoom > 15) for (let line = 8; line < PATCH; line += 8) sheet.area('furrow', strip(line, line));
  const farm = farmOf(p, q);
  if (farm[0]) sheet.area('yard', plot(farm[0].u - 20, farm[0].v - 16, farm[0].u + 42, farm[0].v + 18));
  for (const building of farm) drawRoof(sheet, building);
  for (let n = 0; n < 14; n++) {
    const [along, aside] = [PATCH * luck(100 + n), 4 * luck(200 + n)]; // along the edges
    // Odd trees follow the north edge of the patch and even ones the west edge, at most 4 units
    // inside.
    drawTree(sheet, n % 2 ? { u: u + along, v: v + aside } : { u: u + aside, v: v + along }, 3 + 4 * luck(300 + n));
  }
}

/**
 * The shade is shifted by half a radius, so it ends 1.5 radii from the trunk. The reach of 2 radii
 * keeps a tree whose shade alone enters the tile.
 */
function drawTree(sheet: Sheet, grid: Grid, radius: number) {
  const spot = bend(grid);
  if (!sheet.shows(spot, 2 * radius)) return;
  sheet.circle('treeShade', { x: spot.x - radius * 0.5, y: spot.y - radius * 0.45 }, radius);
  sheet.circle('tree', spot, radius);
  sheet.circle('treeTop', { x: spot.x + radius * 0.2, y: spot.y + radius * 0.25 }, radius * 0.6);
}

const treesIn = { houses: 5, flats: 5, hall: 5, works: 1, park: 18 };

/**
 * A patch holds two columns and four rows of blocks: patch 3, 1 has columns 6 and 7 and rows 4 to
 * 7.
 */
function drawBlocks(sheet: Sheet, p: number, q: number) {
  for (let column = 2 * p; column < 2 * p + 2; column++) {
    for (let row = 4 * q; row < 4 * q + 4; row++) {
      if (sheet.shows(bend({ u: columnAt(column) + COLUMN / 2, v: rowAt(row) + ROW / 2 }), 90))
        drawBlock(sheet, column, row);
    }
  }
}

function drawBlock(sheet: Sheet, column: number, row: number) {
  const { west, east, north, south } = blockAt(column, row);
  const purpose = purposeOf(column, row);
  // The masks also wrap negative numbers: column -1 becomes 255.
  const luck = (question: number) => dice(question, column & 255, row & 511); // the numbers of one region
  if (purpose === 'park') sheet.area('park', plot(west, north, east, south));
  if (sheet.zoom >= 16) {
    for (const building of buildingsOf(column, row)) drawRoof(sheet, building);
    for (let n = 0; n < treesIn[purpose]; n++) {
      const down = purpose === 'park' ? luck(200 + n) : 0.5; // between the two rows of houses
      drawTree(
        sheet,
        { u: west + luck(100 + n) * (east - west), v: north + down * (south - north) },
        2 + 2.5 * luck(300 + n),
      );
    }
  } else if (purpose !== 'park') {
    // From this height a row of houses is one strip of roofs.
    const middle = (north + south) / 2;
    // The two strips leave 3 units to the block's edge and 8 between them, and each has its own
    // throw for the colour.
    sheet.area(`roof${Math.floor(luck(60) * roofs.length)}`, plot(west, north + 3, east, middle - 4));
    sheet.area(`roof${Math.floor(luck(61) * roofs.length)}`, plot(west, middle + 4, east, south - 3));
  }
}

/**
 * Sets how far a shade falls: flats with 7 throw it 5.6 units west and 4.9 north. Each kind of
 * building needs an entry, since a missing one would make the shade's coordinates NaN.
 */
const height = { house: 3, flats: 7, hall: 4, shed: 3 };

function drawRoof(sheet: Sheet, building: Building) {
  const { kind, look } = building;
  if (!sheet.shows(bend(building), building.width)) return;
  const outline = roofPart(building);
  const fall = height[kind];
  sheet.area(
    'shade',
    outline.map(({ x, y }) => ({ x: x - fall * 0.8, y: y - fall * 0.7 })),
  );
  if (kind === 'shed') {
    sheet.area(`shed${Math.floor(look * sheds.length)}`, outline);
    if (sheet.zoom >= 17)
      for (let line = -0.8; line < 1; line += 0.2)
        sheet.line('ridge', roofPart(building, [line, -1, line, 1]).slice(1, 3));
    return;
  }
  sheet.area(`roof${Math.floor(look * roofs.length)}`, outline);
  if (sheet.zoom >= 17) drawRoofTop(sheet, building);
}

/** The stairs' head, water tanks and on some roofs a first row of panels. */
function drawRoofTop(sheet: Sheet, building: Building) {
  const { width, depth, look } = building;
  // Reads one decimal digit of `look`, so a single number settles several choices: for 0.4732,
  // digit 2 is 7 and digit 3 is 3.
  const digit = (place: number) => Math.floor(look * 10 ** place) % 10;
  sheet.area('parapet', roofPart(building, [-0.96, -0.96, 0.96, 0.96]));
  // `roofAt` picks the side by the same digit and uses the same shares for stairs and tank. Change
  // both together, or its points no longer lie on what is drawn here.
  const side = digit(3) < 5 ? 1 : -1;
  // Min and max keep left before right on either side: for -1 the stairs span -0.9 to -0.35.
  const stair = roofPart(building, [Math.min(0.9 * side, 0.35 * side), -0.9, Math.max(0.9 * side, 0.35 * side), -0.3]);
  sheet.area(
    'low',
    stair.map(({ x, y }) => ({ x: x - 1.4, y: y - 1.2 })),
  );
  sheet.area('stair', stair);
  // A rectangle without size has all its corners on one point, so the first is the tank's middle.
  const tank = roofPart(building, [-0.72 * side, 0.6, -0.72 * side, 0.6])[0]!;
  sheet.circle('low', { x: tank.x - 0.7, y: tank.y - 0.6 }, 0.75);
  sheet.circle(digit(4) < 6 ? 'tank' : 'tankLight', tank, 0.75);
  if (digit(5) === 3 && width > 9 && depth > 9) {
    // Panels are 0.22 wide and start 0.25 apart, which leaves gaps of 0.03 of the half width.
    for (const from of [-0.35, -0.1, 0.15, 0.4])
      sheet.area('panel', roofPart(building, [from, 0.1, from + 0.22, 0.55]));
  }
}
