import area from '@turf/area';
import type { Place } from '#/platform/map/projection';

// Measuring on the earth's surface. Lengths are metres, bearings degrees clockwise from north.

const MEAN_RADIUS = 6_371_000;
const EQUATOR_RADIUS = 6_378_137; // stored circles are drawn with this one
const rad = Math.PI / 180;
const { asin, atan2, cos, hypot, sin, sqrt } = Math;

/** The shortest way between two places, not rounded. */
export function distanceBetween(from: Place, to: Place) {
  const north = sin(((to.latitude - from.latitude) * rad) / 2);
  const east = sin(((to.longitude - from.longitude) * rad) / 2);
  const half = north ** 2 + cos(from.latitude * rad) * cos(to.latitude * rad) * east ** 2;
  return 2 * MEAN_RADIUS * asin(Math.min(1, sqrt(half)));
}

/** The same to the nearest whole metre, as edges and radii are given. */
export const metresBetween = (from: Place, to: Place) => Math.round(distanceBetween(from, to));

/** The direction in which the shortest way starts, from 0 up to but not including 360. */
export function calculateBearing(from: Place, to: Place) {
  const [start, end, across] = [from.latitude * rad, to.latitude * rad, (to.longitude - from.longitude) * rad];
  const east = sin(across) * cos(end);
  const north = cos(start) * sin(end) - sin(start) * cos(end) * cos(across);
  return (atan2(east, north) / rad + 360) % 360;
}

/** Where one arrives after so many metres in a direction; negative metres go backwards. */
export function offsetCoordinate(from: Place, metres: number, bearing: number): Place {
  const [start, arc, turn] = [from.latitude * rad, metres / MEAN_RADIUS, bearing * rad];
  const end = asin(sin(start) * cos(arc) + cos(start) * sin(arc) * cos(turn));
  const across = atan2(sin(turn) * sin(arc) * cos(start), cos(arc) - sin(start) * sin(end));
  return { latitude: end / rad, longitude: from.longitude + across / rad };
}

const sum = (places: readonly Place[], part: (place: Place) => number) =>
  places.reduce((total, place) => total + part(place), 0);

/** The mean of the latitudes and of the longitudes: the middle of an edge or of a ring. It needs a place or more. */
export const meanOf = (places: readonly Place[]): Place => ({
  latitude: sum(places, ({ latitude }) => latitude) / places.length,
  longitude: sum(places, ({ longitude }) => longitude) / places.length,
});

/** The middle of some corners on the globe: the mean of their directions from the earth's centre. */
export function calculatePolygonCenter(corners: readonly Place[]): Place {
  const x = sum(corners, ({ latitude, longitude }) => cos(latitude * rad) * cos(longitude * rad));
  const y = sum(corners, ({ latitude, longitude }) => cos(latitude * rad) * sin(longitude * rad));
  const z = sum(corners, ({ latitude }) => sin(latitude * rad));
  return { latitude: atan2(z, hypot(x, y)) / rad, longitude: atan2(y, x) / rad };
}

/** The square metres inside an outline, closed or not, whichever way it runs; not rounded. */
export function areaOf(corners: readonly Place[]) {
  if (corners.length < 3) return 0;
  const ring = corners.map(({ latitude, longitude }) => [longitude, latitude]);
  if (String(ring[0]) !== String(ring.at(-1))) ring.push(ring[0]!);
  return area({ type: 'Polygon', coordinates: [ring] });
}

/** A circle as a ring of corners, clockwise from due north. Without a centre or a radius it is empty. */
export function calculateCirclePath(centre: Place | undefined, radius: number | undefined, corners = 128): Place[] {
  if (!centre || !radius || radius < 0) return [];
  const degrees = radius / EQUATOR_RADIUS / rad;
  return Array.from({ length: corners }, (_, index) => {
    const turn = (index * 2 * Math.PI) / corners;
    return {
      latitude: centre.latitude + degrees * cos(turn),
      longitude: centre.longitude + (degrees * sin(turn)) / cos(centre.latitude * rad),
    };
  });
}
