import type { Point } from '#/platform/map/projection';

// Rings and upright boxes on a flat sheet whose y runs downward.

export type Box = { left: number; right: number; top: number; bottom: number };
export type Ring = { points: Point[]; box: Box };

export function ringOf(points: Point[]): Ring {
  const box = { left: Infinity, right: -Infinity, top: Infinity, bottom: -Infinity };
  for (const { x, y } of points) {
    box.left = Math.min(box.left, x);
    box.right = Math.max(box.right, x);
    box.top = Math.min(box.top, y);
    box.bottom = Math.max(box.bottom, y);
  }
  return { points, box };
}

export const boxesMeet = (a: Box, b: Box) =>
  a.left < b.right && b.left < a.right && a.top < b.bottom && b.top < a.bottom;

/** Whether a ray from the point crosses the ring an odd number of times. */
export function contains({ points, box }: Ring, x: number, y: number) {
  if (x < box.left || x > box.right || y < box.top || y > box.bottom) return false;
  let inside = false;
  let a = points[points.length - 1]!;
  for (const b of points) {
    if (a.y > y !== b.y > y && x < a.x + ((b.x - a.x) * (y - a.y)) / (b.y - a.y)) inside = !inside;
    a = b;
  }
  return inside;
}

export const cornersWithin = (ring: Ring, { left, right, top, bottom }: Box) =>
  Number(contains(ring, left, bottom)) +
  Number(contains(ring, right, bottom)) +
  Number(contains(ring, right, top)) +
  Number(contains(ring, left, top));

/** Whether any edge of the ring runs through the box or lies in it. */
export function cuts({ points }: Ring, { left, right, top, bottom }: Box) {
  let a = points[points.length - 1]!;
  for (const b of points) {
    const isBeside =
      (a.y < top && b.y < top) ||
      (a.y > bottom && b.y > bottom) ||
      (a.x < left && b.x < left) ||
      (a.x > right && b.x > right);
    if (!isBeside) {
      // The edge's line meets the box when it passes the middle no farther off than the box reaches across it.
      const [dx, dy] = [b.x - a.x, b.y - a.y];
      const off = dx * (top + bottom - 2 * a.y) - dy * (left + right - 2 * a.x);
      if (Math.abs(off) <= Math.abs(dx) * (bottom - top) + Math.abs(dy) * (right - left)) return true;
    }
    a = b;
  }
  return false;
}

export const overlaps = (ring: Ring, box: Box) =>
  boxesMeet(ring.box, box) && (cuts(ring, box) || contains(ring, box.left, box.top));
