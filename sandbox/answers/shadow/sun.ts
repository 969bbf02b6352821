import { getPosition } from 'suncalc';
import { meanOf, offsetCoordinate } from '#/core/geo/geodesy';
import type { Place } from '#/platform/map/projection';

// Where the shadow of an upright body falls on level ground.

/** The way from the foot of a body to the shadow of its top. */
type Fall = { metres: number; bearing: number };

const AHEAD_OF_UTC = 330; // minutes: the clocks are India's
const STEP = 30;
const LOWEST = 0.1; // radians: nearer to the horizon a shadow has no end, and the sun no strength

/** How the shadow falls through a window of a day, half hour by half hour, as long as the sun is up. */
export function fallsOf(outline: Place[], height: number, day: string, start: number, end: number): Fall[] {
  const { latitude, longitude } = meanOf(outline);
  const steps = Math.ceil((end - start) / STEP);
  return Array.from({ length: steps + 1 }, (_, step) => Math.min(end, start + step * STEP))
    .map(minute => getPosition(new Date(Date.parse(day) + (minute - AHEAD_OF_UTC) * 60_000), latitude, longitude))
    .filter(({ altitude }) => altitude > LOWEST)
    .map(({ altitude, azimuth }) => ({ metres: height / Math.tan(altitude), bearing: (azimuth * 180) / Math.PI }));
}

const moved = (outline: Place[], { metres, bearing }: Fall) =>
  outline.map(place => offsetCoordinate(place, metres, bearing));

const turn = (a: Place, b: Place, c: Place) =>
  (b.longitude - a.longitude) * (c.latitude - a.latitude) - (b.latitude - a.latitude) * (c.longitude - a.longitude);

/** The tightest ring around some places. */
function hullOf(places: Place[]) {
  const sorted = places.toSorted((a, b) => a.longitude - b.longitude || a.latitude - b.latitude);
  return [sorted, sorted.toReversed()].flatMap(run => {
    const half: Place[] = [];
    for (const place of run) {
      while (half.length > 1 && turn(half.at(-2)!, half.at(-1)!, place) <= 0) half.pop();
      half.push(place);
    }
    return half.slice(0, -1);
  });
}

/** The ground that the shadow passes over from each moment to the next. A body with a bay is taken wall by wall. */
function groundPassed(outline: Place[], falls: Fall[]) {
  const corners = outline.length > 64 ? outline.filter((_, index) => index % 4 === 0) : outline;
  const isPlain = hullOf(corners).length === corners.length;
  const bodies = isPlain ? [corners] : corners.map((corner, index) => [corners.at(index - 1)!, corner]);
  return falls.flatMap((fall, index) =>
    bodies.map(body => hullOf([...body, ...moved(body, fall), ...moved(body, falls[index + 1] ?? fall)])),
  );
}

const pointOf = ({ latitude, longitude }: Place) => ({ lat: latitude, lng: longitude });

/** One moment's shadow as three outlines: the foot, the foot a step along the shadow, and the shadow of the top. */
const stagesOf = (outline: Place[], fall: Fall) =>
  [outline, moved(outline, { ...fall, metres: 0.05 }), moved(outline, fall)].map(ring =>
    ring.map((place, index) => ({ ...pointOf(place), SequenceNo: index + 1 })),
  );

/** A body's shadow under the service's names. A single point has only a length. */
export function shadowOf(outline: Place[], falls: Fall[]) {
  const HigestShadowLength = Math.max(0, ...falls.map(({ metres }) => metres));
  const isCast = outline.length > 2 && HigestShadowLength > 0;
  return {
    AllShapes: isCast ? groundPassed(outline, falls).map(ring => ring.map(pointOf)) : [],
    FShapes: isCast ? stagesOf(outline, falls[0]!) : [],
    LShapes: isCast ? stagesOf(outline, falls.at(-1)!) : [],
    HigestShadowLength,
  };
}
