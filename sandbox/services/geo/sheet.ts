import { type Grid, PATCH, type Spot, unbend, WIDTH } from './land';

/** One map tile on its way to an SVG picture of 256 × 256 points. */
export class Sheet {
  /** Points per unit of the land. */
  readonly scale: number;
  private readonly corner: Spot;
  private readonly size: number;
  private shapes = new Map<string, string>();
  private texts = '';

  constructor(
    readonly zoom: number,
    x: number,
    y: number,
  ) {
    this.size = WIDTH / 2 ** (zoom - 10);
    this.scale = 256 / this.size;
    this.corner = { x: x * this.size, y: y * this.size };
  }

  /** The look of a line that is `width` wide on the land, and at least so many points on the tile. */
  stroke = (color: string, width: number, least: number) =>
    `fill="none" stroke="${color}" stroke-width="${Math.max(least, width * this.scale).toFixed(1)}"`;

  /** The stretch of the street grid that the tile shows, with a little more on each side. */
  range() {
    const { corner, size } = this;
    const slack = 24 + Math.min(1900, 2e-5 * size * size);
    const corners = [0, 1, 2, 3].map(n => unbend({ x: corner.x + (n % 2) * size, y: corner.y + (n > 1 ? size : 0) }));
    const [us, vs] = [corners.map(({ u }) => u), corners.map(({ v }) => v)];
    return {
      west: Math.min(...us) - slack,
      east: Math.max(...us) + slack,
      north: Math.min(...vs) - slack,
      south: Math.max(...vs) + slack,
    };
  }

  /** The numbers of all patches of the range. */
  patches(): [p: number, q: number][] {
    const { west, east, north, south } = this.range();
    const found: [number, number][] = [];
    for (let q = Math.floor(north / PATCH); q * PATCH < south; q++) {
      for (let p = Math.floor(west / PATCH); p * PATCH < east; p++) found.push([p, q]);
    }
    return found;
  }

  /** Where the region begins, each time that the tile or a name reaching into it could show it. */
  regions(reach = 0): Grid[] {
    const { west, east, north, south } = this.range();
    const found: Grid[] = [];
    for (let u = Math.floor((west - reach) / WIDTH) * WIDTH; u < east + reach; u += WIDTH) {
      for (let v = Math.floor((north - reach) / WIDTH) * WIDTH; v < south + reach; v += WIDTH) found.push({ u, v });
    }
    return found;
  }

  private text(spot: Spot) {
    const x = Math.round((spot.x - this.corner.x) * this.scale * 10) / 10;
    const y = Math.round((spot.y - this.corner.y) * this.scale * 10) / 10;
    return `${x} ${y}`;
  }

  /** Whether something of that reach around a spot can be seen. */
  shows({ x, y }: Spot, reach: number) {
    const { corner, size } = this;
    return x > corner.x - reach && y > corner.y - reach && x < corner.x + size + reach && y < corner.y + size + reach;
  }

  private add(layer: string, path: string) {
    this.shapes.set(layer, (this.shapes.get(layer) ?? '') + path);
  }

  area(layer: string, spots: Spot[]) {
    this.add(layer, `M${spots.map(spot => this.text(spot)).join('L')}Z`);
  }

  line(layer: string, spots: Spot[]) {
    this.add(layer, `M${spots.map(spot => this.text(spot)).join('L')}`);
  }

  circle(layer: string, { x, y }: Spot, radius: number) {
    const r = Math.round(radius * this.scale * 10) / 10;
    this.add(layer, `M${this.text({ x: x - radius, y })}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0`);
  }

  /** A name that stands in the middle of a spot, the same in every tile that it touches. */
  label(spot: Spot, name: string, { size = 12, color = '#4a4f54', weight = 500, turn = 0, lift = 0 } = {}) {
    const reach = (name.length * size * 0.35 + size) / this.scale;
    if (!this.shows(spot, reach)) return;
    const [x, y] = this.text(spot).split(' ').map(Number) as [number, number];
    const turned = turn ? ` transform="rotate(${turn.toFixed(1)} ${x} ${y})"` : '';
    this.texts += `<text x="${x}" y="${y + size * 0.35 - lift}" font-size="${size}" font-weight="${weight}" fill="${color}"${turned}>${name}</text>`;
  }

  /** The picture, its layers drawn in the order of the table. A layer "road/edge" draws the shapes of "road" again. */
  picture(ground: string, layers: Record<string, string>) {
    const drawn = Object.entries(layers).map(([name, look]) => {
      const path = this.shapes.get(name.split('/')[0]!);
      return path ? `<path ${look} d="${path}"/>` : '';
    });
    return `<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256" viewBox="0 0 256 256">
<rect width="256" height="256" fill="${ground}"/><g stroke-linejoin="round" stroke-linecap="round">${drawn.join('')}</g>
<g font-family="system-ui,sans-serif" text-anchor="middle" stroke="#fff" stroke-width="3" stroke-opacity=".85" paint-order="stroke" stroke-linejoin="round">${this.texts}</g></svg>`;
  }
}
