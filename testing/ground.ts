import { type Place, projectionOf } from '#/platform/map/projection';

// Places told in metres east and north of one point in town, for tests that draw on the map.

const origin = { latitude: 22.786, longitude: 71.885 };
const zoom = Math.log2(156543.03392 * Math.cos((origin.latitude * Math.PI) / 180));
const { pixelAt, placeAt } = projectionOf({ ...origin, zoom, heading: 0 }, { x: 0, y: 0 });

export const at = (east: number, north: number) => placeAt({ x: east, y: -north });

/** From the south-west corner, against the clock. */
export const rectangle = (east: number, north: number, width: number, depth: number) => [
  at(east, north),
  at(east + width, north),
  at(east + width, north + depth),
  at(east, north + depth),
];

const toCentimetres = (metres: number) => Math.round(metres * 100) / 100 + 0; // without a minus before 0

/** The other way, to the centimetre. */
export const inMetres = (places: Place[]) =>
  places.map(pixelAt).map(({ x, y }) => [toCentimetres(x), toCentimetres(-y)] as [east: number, north: number]);
