import { calculateBearing } from '#/core/geo/geodesy';
import type { Place } from '#/platform/map/projection';

/** The azimuth of modules that face from one corner to another: 90 is west, 180 north, 270 east and 360 south. */
export function calculateAzimuth(first: Place, second: Place) {
  const bearing = calculateBearing(first, second);
  return (bearing > 180 ? bearing - 180 : bearing + 180).toFixed(2);
}
