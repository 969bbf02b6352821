/*
 * Puts requests straight to the geo service and compares its answers with sample data drawn from
 * the same made-up land. `ask` adds the key and parses the JSON body, and `decode` reads a route's
 * line without help from the encoder under test. Towns and points named here belong to that land,
 * so a change to its layout can break these expectations.
 */
import { settings } from '#/core/config/settings';
import { geo } from './geo';
import { lineOf, siteIn } from './geo/addresses';

const key = settings.GOOGLE_API_KEY;

function ask(address: string, query: Record<string, string>) {
  // The query is spread after the key, so a case can bring its own, as the wrong key does.
  const response = geo(new URL(address + new URLSearchParams({ key, ...query })))!;
  return JSON.parse(response.body as string);
}
const pair = ({ latitude, longitude }: { latitude: number; longitude: number }) => `${latitude},${longitude}`;

/** The map provider's line, read as its documentation says. */
function decode(text: string) {
  const points: number[][] = [];
  const sum = [0, 0];
  for (let at = 0, axis = 0; at < text.length; axis = 1 - axis) {
    let [value, shift, chunk] = [0, 0, 0x20];
    for (; chunk >= 0x20; shift += 5) {
      // Six bits per character: 0x20 says that more of this number follows, the other five are its
      // next higher bits.
      chunk = text.charCodeAt(at++) - 63;
      value |= (chunk & 0x1f) << shift;
    }
    // Numbers are differences, so each axis keeps a running sum. The lowest bit is the sign: '@'
    // gives 64 - 63 = 1, which is odd, so ~0 = -1, or -0.00001 degrees.
    sum[axis]! += value & 1 ? ~(value >> 1) : value >> 1;
    if (axis) points.push(sum.map(part => part / 1e5));
  }
  return points;
}

test('a door has the same address in sample data and from the geocoder', () => {
  for (const town of ['Sundarvel', 'Ratankosh', 'Nilasar']) {
    const site = siteIn(town, 7);
    const { status, results } = ask(settings.geocodingUrl, { latlng: pair(site) });
    expect(status).toBe('OK');
    expect(results[0].formatted_address).toBe(lineOf(site));
    const named = (type: string) =>
      results[0].address_components.find(({ types }: { types: string[] }) => types.includes(type)).long_name;
    expect([named('locality'), named('administrative_area_level_1'), named('postal_code')]).toEqual([
      town,
      'Gujarat',
      site.pincode,
    ]);
  }
});

test('a half-typed name leads to a place on the map', () => {
  const { predictions } = ask(settings.placesUrl, { input: 'civ hos', language: 'en' });
  expect(predictions[0].description).toBe('Civil Hospital, Sundarvel, Gujarat, India');
  const { result } = ask(settings.placeDetailsUrl, { place_id: predictions[0].place_id });
  const { lat, lng } = result.geometry.location;
  expect(ask(settings.geocodingUrl, { latlng: `${lat},${lng}` }).results[0].formatted_address).toContain('Sundarvel');
});

test.each([
  [
    'a wrong key',
    settings.geocodingUrl,
    { latlng: '22.77,71.88', key: 'x' },
    { status: 'REQUEST_DENIED', results: [] },
  ],
  [
    'a point in the lake',
    settings.geocodingUrl,
    { latlng: '22.6494,71.9422' },
    { status: 'ZERO_RESULTS', results: [] },
  ],
  ['a name that nobody has', settings.placesUrl, { input: 'qqq' }, { status: 'ZERO_RESULTS', predictions: [] }],
  [
    'another continent',
    settings.googleDirection,
    { origin: '22.77,71.88', destination: '52.52,13.4' },
    { status: 'ZERO_RESULTS', routes: [] },
  ],
])('%s has no result', (_, address, query, answer) => {
  // Extra fields such as `error_message` may be there, but the empty list must be.
  expect(ask(address, query)).toMatchObject(answer);
});

test('directions visit the stops in a short order, and their line runs from start to end', () => {
  const [start, far, near] = ['Sundarvel', 'Kesarkhed', 'Sundarvel'].map((town, number) => siteIn(town, number));
  // The far town is both a stop and the destination. As given, the route goes there, back and
  // there again; turned round, it makes the long trip once, hence [1, 0] and less than half the
  // metres.
  const stops = `${pair(far!)}|${pair(near!)}`;
  const way = (waypoints: string) =>
    ask(settings.googleDirection, { origin: pair(start!), destination: pair(far!), waypoints });

  const planned = way(`optimize:true|${stops}`).routes[0];
  const asGiven = way(stops).routes[0];
  expect([planned.waypoint_order, asGiven.waypoint_order]).toEqual([
    [1, 0],
    [0, 1],
  ]);
  const metres = (route: typeof planned) =>
    route.legs.reduce((sum: number, leg: { distance: { value: number } }) => sum + leg.distance.value, 0);
  expect(metres(planned)).toBeLessThan(metres(asGiven) / 2);

  const line = decode(planned.overview_polyline.points);
  for (const [point, place] of [
    [line[0]!, start!],
    [line.at(-1)!, far!],
  ] as const) {
    // Four digits allow a difference below 0.00005 degrees, enough for a line rounded to five
    // decimals.
    expect(point[0]).toBeCloseTo(place.latitude, 4);
    expect(point[1]).toBeCloseTo(place.longitude, 4);
  }
});
