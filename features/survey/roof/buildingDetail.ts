import { listOf, type ServerList } from '#/core/api/listOf';
import { asText, numberIn } from '#/core/values/conversions';
import type { Place } from '#/ui/map/MapView';
import { FEET, METRES } from '../fields/units';
import { areaIn, storedOutline } from './outline';

/** A building of a project as the server has it. */
export type BuildingDetail = {
  lat_long_detail?: string | null;
  building_data?: ServerList<{ lat_long_detail?: string | null; building_name?: string | null }>;
  photos?: ServerList<{ photo?: string | null; title?: string | null }>;
  [field: string]: unknown;
};

export type OtherBuilding = { points: Place[]; name?: string };

function placeAt(latitude: unknown, longitude: unknown): Place | undefined {
  const place = { latitude: numberIn(latitude), longitude: numberIn(longitude) };
  return place.latitude === undefined || place.longitude === undefined ? undefined : (place as Place);
}

/** The corners in an outline's text; undefined for a text that can't be read. */
function pointsIn(text: string | null | undefined) {
  try {
    const corners = listOf<Record<string, unknown>>(JSON.parse(text || '[]'));
    return corners.flatMap(({ latitude, longitude }) => placeAt(latitude, longitude) ?? []);
  } catch {
    return undefined;
  }
}

/** Both areas in the unit of the overall one: the detailed survey gives each a unit of its own. */
function areasOf(detail: BuildingDetail) {
  const [overall, usable] = [numberIn(detail.overall), numberIn(detail.shadow_free)];
  if (overall === undefined || usable === undefined) return undefined;
  const [unit, ownUnit] = [asText(detail.is_overall), asText(detail.is_shadow_free)];
  const named = [METRES, FEET];
  const differ = named.includes(unit) && named.includes(ownUnit) && unit !== ownUnit;
  return {
    surfaceArea: String(overall),
    shadowFreeArea: differ ? areaIn(unit, usable) : String(usable),
    surfaceAreaType: unit,
    shadowFreeType: named.includes(unit) ? undefined : ownUnit,
  };
}

/** How the map opens on a building of the server, or without one. */
export function openingOn(detail: BuildingDetail = {}) {
  const points = pointsIn(detail.lat_long_detail);
  const around = listOf(detail.building_data).map(other => ({
    points: pointsIn(other.lat_long_detail),
    name: asText(other.building_name),
  }));
  return {
    outline: storedOutline(points ?? [], areasOf(detail)),
    others: around.map(({ points = [], name }): OtherBuilding => ({ points, name })),
    target: points?.[0] ?? placeAt(detail.site_lat, detail.site_log) ?? { latitude: 0, longitude: 0 },
    unreadable: !points || around.some(other => !other.points),
  };
}
