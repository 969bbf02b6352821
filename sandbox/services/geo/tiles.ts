/*
 * Turns the path of a tile into SVG text, or undefined if it does not match. From zoom 10 on the
 * chosen style draws the tile itself; below that, the single tile of zoom 10, which spans the
 * whole region, is repeated as a pattern under the drawing of `farMap`.
 */
import { farMap } from './farMap';
import { Sheet } from './sheet';
import { skyMap } from './skyMap';
import { streetMap } from './streetMap';

const styles = { standard: streetMap, satellite: skyMap };
const address = /^\/tiles\/(standard|satellite)\/(\d+)\/(\d+)\/(\d+)\.svg$/;

/** The tile of an address such as "/tiles/standard/16/45845/28519.svg". */
export function tileOf(pathname: string) {
  const found = address.exec(pathname);
  if (!found) return undefined;
  const [zoom, x, y] = found.slice(2).map(Number) as [number, number, number];
  const style = found[1] as keyof typeof styles;
  const draw = styles[style];
  return zoom < 10 ? fromAfar(draw(new Sheet(10, 0, 0)), zoom, farMap(style, zoom, x, y)) : draw(new Sheet(zoom, x, y));
}

/** Many repetitions of the whole region, too small for names. */
function fromAfar(region: string, zoom: number, over: string) {
  // At zoom 8 this is 256 / 4 = 64 points, so the region appears 4 × 4 times.
  const width = 256 / 2 ** (10 - zoom);
  const drawing = region.replace(/<text.*?<\/text>/g, '').replace(/^<svg[^>]*>|<\/svg>$/g, '');
  return `<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256"><pattern id="region" width="${width}" height="${width}" patternUnits="userSpaceOnUse"><g transform="scale(${width / 256})">${drawing}</g></pattern><rect width="256" height="256" fill="url(#region)"/>${over}</svg>`;
}
