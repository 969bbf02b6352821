/*
 * Draws an SVG fragment for one far-out tile: the sea, then a dot and a name for each town shown.
 * Every longitude and latitude goes through `at`, which turns it into pixels of this tile. Points
 * beyond the tile aren't dropped; they get coordinates below 0 or above 256, so shapes and names
 * continue across neighbouring tiles.
 */
import { type Place, worldAt } from '#/platform/map/projection';
import { inTown, bend, placeOf } from './land';
import { towns } from './towns';

// The sea around India as longitude and latitude, roughly: the coast from Arabia to Malaya, then round by the south.
const sea = `45 13 52 15.6 55 17 59.8 22.5 57 25.3 61.6 25.1 66.7 24.9 67.5 23.9 68.6 23.2 69.4 22.8 70.4 22.9 69 22.2 69.6 21.6 70.9 20.7
  71.8 21 72.2 21.8 72.5 22.3 72.7 21.1 72.8 19 73.3 17 73.8 15.5 74.8 12.9 75.8 11.2 76.3 9.9 76.9 8.5 77.5 8.1 78.2 8.8 79.2 9.3 79.8 10.3
  79.8 11.9 80.3 13.1 80.1 15.2 81.1 15.8 82.3 16.7 83.3 17.7 84.9 19.2 86.7 20.3 87 21.4 88.1 21.6 90.4 22 91.8 22.3 92.9 20.1 94.4 18.5
  94.3 16 95.4 15.8 97 17 97.7 16.2 98.6 12.5 98.3 8 100.2 6 101.3 2.8 104 1.2 104 -40 45 -40`;
const island = '80 9.8 81.2 8.5 81.9 7.3 81.1 6.2 80.2 6 79.8 7.2 79.8 8.3';

const colors = {
  standard: { sea: '#a9d3e8', country: '#2d3236', town: '#2d3236', halo: '#fff' },
  satellite: { sea: '#24455c', country: '#fff', town: '#fff', halo: '#333' },
};

/**
 * What lies over the repeated region on a tile that shows whole countries: sea, and the names that lead to the towns.
 */
export function farMap(style: keyof typeof colors, zoom: number, column: number, row: number) {
  const look = colors[style];
  const at = (place: Place) => {
    const { x, y } = worldAt(place);
    // The world is 2 ** zoom tiles wide: at zoom 1, x = 0.75 is 1.5 tiles, so in column 1 it lands
    // on pixel 128.
    return { x: Math.round((x * 2 ** zoom - column) * 256), y: Math.round((y * 2 ** zoom - row) * 256) };
  };
  const outline = (text: string) => {
    const numbers = text.trim().split(/\s+/).map(Number);
    // Numbers come in pairs, longitude first, so only even positions start a point; "45 13" is 45
    // east, 13 north.
    const points = numbers.flatMap((longitude, n) => (n % 2 ? [] : [at({ longitude, latitude: numbers[n + 1]! })]));
    return `M${points.map(({ x, y }) => `${x} ${y}`).join('L')}Z`;
  };
  const label = (name: string, place: Place, size: number, color: string, lift = 0) => {
    const { x, y } = at(place);
    return `<text x="${x}" y="${y - lift}" font-size="${size}" fill="${color}">${name}</text>`;
  };
  const shown = towns
    .slice(0, zoom < 8 ? 1 : undefined)
    .map(town => ({ name: town.name, place: placeOf(bend(inTown(town))) }));
  const dots = shown
    .map(({ place }) => at(place))
    .map(({ x, y }) => `<circle cx="${x}" cy="${y}" r="3.5" fill="#b5653a" stroke="#fff"/>`);
  const names = shown.map(({ name, place }) => label(name, place, 13, look.town, 9));
  if (zoom < 7) names.push(label('INDIA', { latitude: 21, longitude: 79.5 }, 17, look.country));
  // Both outlines share one path: with `evenodd` the island inside the sea becomes a hole. Names
  // come last, to lie over sea and dots, and their halo is painted before the fill so that it
  // doesn't eat into the letters.
  return `<path fill="${look.sea}" fill-rule="evenodd" d="${outline(sea)}${outline(island)}"/>${dots.join('')}
<g font-family="system-ui,sans-serif" font-weight="600" text-anchor="middle" stroke="${look.halo}" stroke-width="3" paint-order="stroke">${names.join('')}</g>`;
}
