import clipping, { type Polygon } from 'polygon-clipping';
import { listOf, type ServerList } from '#/core/api/listOf';
import { log } from '#/core/log';
import { asNumber, asText } from '#/core/values/conversions';
import type { Place } from '#/platform/map/projection';

type SunPoint = { lat?: unknown; lng?: unknown; SequenceNo?: unknown };
type SunPolygons = ServerList<ServerList<SunPoint>>;

export type SunAnalyzerResult = {
  /** The shadow through the whole window. */
  AllShapes?: SunPolygons;
  /** The shadow at its first and its last moment. */
  FShapes?: SunPolygons;
  LShapes?: SunPolygons;
  HigestShadowLength?: unknown;
};

/** Polygons that could not be merged lie over each other, and are drawn so that this shows. */
export type ShadowPolygon = { coordinates: Place[]; isMerged: boolean };

/** The shadows on the map, by the id of the shape that casts them. */
export type Shadows = Record<string, ShadowPolygon[]>;

const polygonsIn = (set: SunPolygons) => listOf(set).map(polygon => listOf(polygon));
const placeOf = ({ lat, lng }: SunPoint): Place => ({ latitude: asNumber(lat), longitude: asNumber(lng) });
const keyOf = ({ latitude, longitude }: Place) => `${latitude.toFixed(7)} ${longitude.toFixed(7)}`;

const merged = (coordinates: Place[]): ShadowPolygon => ({ coordinates, isMerged: true });
const unmerged = (polygons: SunPoint[][]): ShadowPolygon[] =>
  polygons.map(polygon => ({ coordinates: polygon.map(placeOf), isMerged: false }));

const toGeoJson = (polygon: SunPoint[]): Polygon => [
  [...polygon, polygon[0]!].map(placeOf).map(({ latitude, longitude }) => [longitude, latitude]),
];

/** The outer ring of each piece of the union; none when it fails. */
function dissolvePolygons(polygons: SunPoint[][]): Place[][] {
  try {
    const pieces = clipping.union(polygons.map(toGeoJson));
    return pieces.map(([outer]) => outer!.map(([longitude, latitude]) => ({ latitude, longitude })));
  } catch {
    log('the polygons of a shadow could not be merged');
    return [];
  }
}

/** One moment's shadow: the union of the first two polygons, with the second's corners drawn out to the third's. */
function intersect(polygons: SunPoint[][]): ShadowPolygon[] {
  const [first, second, third] = polygons;
  if (!first || !second || !third) return unmerged(polygons);
  const [union, ...apart] = dissolvePolygons([first, second]);
  if (!union || apart.length) return unmerged(polygons);

  const moves = second.flatMap(from => {
    const to = third.find(({ SequenceNo }) => asText(SequenceNo) === asText(from.SequenceNo));
    return to ? [{ from: keyOf(placeOf(from)), to: placeOf(to) }] : [];
  });
  function drawnOut(corner: Place) {
    let [place, key] = [corner, keyOf(corner)];
    for (const { from, to } of moves) if (from === key) [place, key] = [to, keyOf(to)];
    return place;
  }
  return [merged(union.map(drawnOut))];
}

/** What is drawn of the service's answer for one shape. Modules keep clear of all of it, the shadow of noon too. */
export function shadowPolygonsOf({ AllShapes, FShapes, LShapes }: SunAnalyzerResult): ShadowPolygon[] {
  const all = polygonsIn(AllShapes).filter(polygon => polygon.length > 0);
  if (!all.length) return [];
  return [...intersect(polygonsIn(FShapes)), ...intersect(polygonsIn(LShapes)), ...dissolvePolygons(all).map(merged)];
}
