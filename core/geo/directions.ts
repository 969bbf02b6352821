import { decode } from '@googlemaps/polyline-codec';
import { getInTime } from '#/core/api/client';
import { inFront, type Outcome } from '#/core/api/send';
import { GOOGLE_KEY } from '#/core/config/edition';
import { settings } from '#/core/config/settings';
import type { Place } from '#/platform/map/projection';

export type Directions = {
  /** The stops in the order of the visit, by their places in the list that was asked for. */
  order: number[];
  /** From the origin to the first stop, and so on to the destination. */
  legs: { metres: number; seconds: number }[];
  /** The way to draw. */
  line: Place[];
  /** The same in the map provider's encoding. */
  points: string;
};

type Route = {
  waypoint_order?: number[];
  legs?: { distance?: { value: number }; duration?: { value: number } }[];
  overview_polyline?: { points?: string };
};

type Position = { latitude: number | string; longitude: number | string };
export type DirectionsAsk = {
  origin: Position;
  destination: Position;
  stops?: Position[];
  /** Lets the provider choose the order of the stops. */
  optimize?: boolean;
};

const TIMEOUT = 60_000;

const pair = ({ latitude, longitude }: Position) => `${latitude},${longitude}`;

/** The places of a line in the map provider's encoding. */
export const decodePolyline = (points: string): Place[] =>
  decode(points).map(([latitude, longitude]) => ({ latitude, longitude }));

/** Asks the map provider for the way by road, under the overlay. Where it knows none, the outcome is a refusal. */
export function googleMapApi({
  origin,
  destination,
  stops = [],
  optimize,
}: DirectionsAsk): Promise<Outcome<Directions>> {
  const waypoints = [...(optimize ? ['optimize:true'] : []), ...stops.map(pair)].join('|');
  const query = `origin=${pair(origin)}&destination=${pair(destination)}&waypoints=${waypoints}&key=${GOOGLE_KEY}`;
  return inFront<Directions>(['directions', query], async signal => {
    const { data } = await getInTime('directions', settings.googleDirection + encodeURI(query), TIMEOUT, signal);
    const { status, routes } = data as { status?: string; routes?: Route[] };
    if (!status) return { kind: 'failed' };
    const route = status === 'OK' ? routes?.[0] : undefined;
    if (!route) return { kind: 'refused', reply: { type: status } };
    const points = route.overview_polyline?.points ?? '';
    const reply = {
      order: route.waypoint_order?.length ? route.waypoint_order : stops.map((_, index) => index),
      legs: (route.legs ?? []).map(leg => ({ metres: leg.distance?.value ?? 0, seconds: leg.duration?.value ?? 0 })),
      line: decodePolyline(points),
      points,
    };
    return { kind: 'ok', reply };
  });
}
