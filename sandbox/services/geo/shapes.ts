import { bend, type Building, type Grid, type Spot } from './land';

/** A straight line of the street grid as it lies on the ground, with a bend at every step. */
export function stretch(from: Grid, to: Grid, step: number): Spot[] {
  const count = Math.max(1, Math.round(Math.hypot(to.u - from.u, to.v - from.v) / step));
  return Array.from({ length: count + 1 }, (_, n) =>
    bend({ u: from.u + ((to.u - from.u) * n) / count, v: from.v + ((to.v - from.v) * n) / count }),
  );
}

/** A piece of the street grid between two columns and two rows. */
export function plot(west: number, north: number, east: number, south: number): Spot[] {
  return [
    bend({ u: west, v: north }),
    bend({ u: east, v: north }),
    bend({ u: east, v: south }),
    bend({ u: west, v: south }),
  ];
}

/** The direction of a row, or of a column, at a point, as sine and cosine. */
export function directionAt({ u, v }: Grid, column = false) {
  const [from, to] = column
    ? [bend({ u, v: v + 8 }), bend({ u, v: v - 8 })]
    : [bend({ u: u - 8, v }), bend({ u: u + 8, v })];
  const length = Math.hypot(to.x - from.x, to.y - from.y);
  return { cos: (to.x - from.x) / length, sin: (to.y - from.y) / length };
}

/** A rectangle on a building, in shares of its half width and half depth from its middle. */
export function roofPart(
  building: Building,
  [left, top, right, bottom]: [number, number, number, number] = [-1, -1, 1, 1],
): Spot[] {
  const { x, y } = bend(building);
  const { cos, sin } = directionAt(building);
  const at = (across: number, down: number) => {
    const [a, d] = [(across * building.width) / 2, (down * building.depth) / 2];
    return { x: x + a * cos - d * sin, y: y + a * sin + d * cos };
  };
  return [at(left, top), at(right, top), at(right, bottom), at(left, bottom)];
}
