/*
 * Answers map requests by path: first as a drawn tile, then through the `services` table, whose
 * functions turn the query into an `Answer`. Geocoding and place details share `resultOf`, so an
 * address looks the same from both, while directions chain places into ways and ways into legs. No
 * state is kept here between requests. A failed lookup is told by `status` in the body, under HTTP
 * status 200.
 */
import { localKeys } from '#/core/config/localBackend';
import type { Place } from '#/platform/map/projection';
import type { Service } from '../engine/backend';
import { type Address, addressAt, lineOf } from './geo/addresses';
import { bestOrder, encodeLine, type Way, wayBetween } from './geo/directions';
import { find, lineOfSight, type Sight, sights, suggest } from './geo/search';
import { tileOf } from './geo/tiles';
import { state } from './geo/towns';

// Stands in for the map provider: its answers have the shapes of the provider's public services, for the
// made-up region of sandbox/geo/.

type Answer = {
  status: 'OK' | 'ZERO_RESULTS' | 'NOT_FOUND' | 'INVALID_REQUEST' | 'REQUEST_DENIED';
  [field: string]: unknown;
};

const location = ({ latitude, longitude }: Place) => ({ lat: latitude, lng: longitude });

function componentsOf({ number, society, road, area, city, district, pincode }: Address) {
  // Gives a list of one or none, so that spreading it leaves out the parts an address lacks, such
  // as the road of a village house.
  const component = (name: string | undefined, types: string[], short = name) =>
    name ? [{ long_name: name, short_name: short, types }] : [];
  return [
    ...component(number, ['premise']),
    ...component(road, ['route']),
    ...component(society, ['sublocality_level_2', 'sublocality', 'political']),
    ...component(area, ['sublocality_level_1', 'sublocality', 'political']),
    ...component(city, ['locality', 'political']),
    ...component(district, ['administrative_area_level_3', 'political']),
    ...component(state.name, ['administrative_area_level_1', 'political'], state.short),
    ...component('India', ['country', 'political'], 'IN'),
    ...component(pincode, ['postal_code']),
  ];
}

/**
 * `more` is spread last, so a sight can replace the postal line with its own `formatted_address`.
 */
const resultOf = (address: Address, more: object) => ({
  address_components: componentsOf(address),
  formatted_address: lineOf(address),
  geometry: { location: location(address), location_type: address.number ? 'ROOFTOP' : 'APPROXIMATE' },
  ...more,
});

const resultOfSight = (sight: Sight) =>
  resultOf(sight.address, {
    name: sight.name,
    place_id: sight.id,
    types: [sight.type],
    formatted_address: lineOfSight(sight),
  });

/** "22.77,71.88" as a place. */
function placeIn(text: string): Place | undefined {
  const [latitude, longitude, more] = text.split(',').map(Number);
  // Anything but two finite numbers gives undefined, which lets callers try the text as a name. An
  // empty text becomes the single number 0 and fails for want of a longitude; a name becomes NaN.
  return latitude !== undefined &&
    longitude !== undefined &&
    more === undefined &&
    Number.isFinite(latitude + longitude) &&
    text.trim()
    ? { latitude, longitude }
    : undefined;
}

function geocode(query: URLSearchParams): Answer {
  const point = placeIn(query.get('latlng') ?? '');
  // A readable point wins over `address`. On water `addressAt` finds nothing, and `geo` adds the
  // empty list.
  if (point) {
    const address = addressAt(point);
    return address
      ? { status: 'OK', results: [resultOf(address, { types: ['premise'] })] }
      : { status: 'ZERO_RESULTS' };
  }
  if (!query.get('address')) return { status: 'INVALID_REQUEST' };
  const sight = find(query.get('address')!);
  return sight ? { status: 'OK', results: [resultOfSight(sight)] } : { status: 'ZERO_RESULTS' };
}

function autocomplete(query: URLSearchParams): Answer {
  const found = suggest(query.get('input') ?? '');
  const predictions = found.map(({ id, name, around, type }) => ({
    description: `${name}, ${around}`,
    place_id: id,
    structured_formatting: { main_text: name, secondary_text: around },
    types: [type],
  }));
  return { status: found.length ? 'OK' : 'ZERO_RESULTS', predictions };
}

function details(query: URLSearchParams): Answer {
  const sight = sights.find(({ id }) => id === query.get('place_id'));
  return sight ? { status: 'OK', result: resultOfSight(sight) } : { status: 'NOT_FOUND' };
}

const distance = (metres: number) => ({
  value: Math.round(metres),
  text: metres < 1000 ? `${Math.round(metres)} m` : `${(metres / 1000).toFixed(1)} km`,
});

function duration(seconds: number) {
  // Shows at least one minute: 20 seconds read "1 min" while `value` stays 20. 3660 seconds make
  // 61 minutes, "1 hour 1 min".
  const minutes = Math.max(1, Math.round(seconds / 60));
  // A zero count gives an empty text, so 7200 seconds read "2 hours" once the space is trimmed.
  const count = (number: number, unit: string) => (number ? `${number} ${unit}${number === 1 ? '' : 's'}` : '');
  return {
    value: Math.round(seconds),
    text: `${count(Math.floor(minutes / 60), 'hour')} ${count(minutes % 60, 'min')}`.trim(),
  };
}

function directions(query: URLSearchParams): Answer {
  // Without waypoints the split gives one empty text; the filter drops it, so that it isn't looked
  // up as a stop.
  const [optimize, ...rest] = (query.get('waypoints') ?? '').split('|').filter(Boolean);
  // The first part may be the flag or already a stop: "optimize:true|a|b" and "a|b" both give the
  // stops a and b.
  const stops = optimize === 'optimize:true' ? rest : optimize ? [optimize, ...rest] : [];
  const placeNamed = (text: string) => placeIn(text) ?? find(text)?.at;
  const places = [query.get('origin') ?? '', ...stops, query.get('destination') ?? ''].map(placeNamed);
  // One unknown place fails the whole request, and the code below relies on having them all.
  if (!places.every(place => place !== undefined)) return { status: 'NOT_FOUND' };

  const [start, between, end] = [places[0]!, places.slice(1, -1), places.at(-1)!];
  // `order` holds positions in the stops as they were sent, flag not counted. It goes out as
  // `waypoint_order`, so callers can match legs to their own list.
  const order = optimize === 'optimize:true' ? bestOrder(start, between, end) : between.map((_, n) => n);
  const visited = [start, ...order.map(n => between[n]!), end];
  // Way n runs from `visited[n]` to `visited[n + 1]`; with two stops there are four places and
  // three ways. The legs below use the same numbering.
  const ways = visited.slice(1).map((to, n) => wayBetween(visited[n]!, to));
  // A single leg over water or too far leaves no route at all, rather than part of one.
  if (!ways.every((way): way is Way => way !== undefined)) return { status: 'ZERO_RESULTS' };

  const legs = ways.map((way, n) => ({
    distance: distance(way.metres),
    duration: duration(way.seconds),
    start_location: location(visited[n]!),
    end_location: location(visited[n + 1]!),
  }));
  return {
    status: 'OK',
    routes: [
      { legs, overview_polyline: { points: encodeLine(ways.flatMap(way => way.points)) }, waypoint_order: order },
    ],
  };
}

/** What answers at an address, and the list that an answer always has. */
const services: Record<string, [answer: (query: URLSearchParams) => Answer, list?: string]> = {
  '/maps/api/geocode/json': [geocode, 'results'],
  '/maps/api/place/autocomplete/json': [autocomplete, 'predictions'],
  '/maps/api/place/details/json': [details],
  '/maps/api/directions/json': [directions, 'routes'],
};

export const geo: Service = ({ pathname, searchParams }) => {
  const tile = tileOf(pathname);
  // Tiles are answered before the key is looked at, so they need none.
  if (tile) return { status: 200, contentType: 'image/svg+xml', body: tile };
  if (!services[pathname]) return undefined;
  const [answer, list] = services[pathname];
  const isKnown = searchParams.get('key') === localKeys.map;
  const given: Answer = isKnown
    ? answer(searchParams)
    : { status: 'REQUEST_DENIED', error_message: 'The provided API key is invalid.' };
  // The empty list comes first and `given` after it, so real results replace it. Denied and empty
  // answers thus still carry a list that callers can loop over; details have none.
  return {
    status: 200,
    contentType: 'application/json',
    body: JSON.stringify({ ...(list && { [list]: [] }), ...given }),
  };
};
