import { numberIn } from '#/core/values/conversions';
import type { Place } from '#/platform/map/projection';

/** The place that a record's coordinates name, if any. 0/0 is what a record holds that was never placed. */
export function placeIn(lat: unknown, lon: unknown): Place | undefined {
  const [latitude, longitude] = [numberIn(lat), numberIn(lon)];
  if (latitude === undefined || longitude === undefined || (latitude === 0 && longitude === 0)) return;
  return Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180 ? { latitude, longitude } : undefined;
}
