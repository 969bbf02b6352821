import { listOf, type ServerList } from '#/core/api/listOf';
import { asNumber, asText } from '#/core/values/conversions';
import { monthNames } from '#/core/values/dates';
import type { ChartPoint } from '#/ui/charts/Chart';

/** A point of an estimate's chart as the server sends it: `x` is the month, counted from 1, or the year. */
export type EstimatePoint = { x?: number | string | null; y?: number | string | null };

/** The bars of a year's generation in the order received, each named by its own month. */
export const monthPoints = (points: ServerList<EstimatePoint>): ChartPoint[] =>
  listOf(points).map(({ x, y }) => ({ label: monthNames[asNumber(x) - 1]?.slice(0, 3) ?? '', y: asNumber(y) }));

/** The bars of a plant's years. */
export const yearPoints = (points: ServerList<EstimatePoint>): ChartPoint[] =>
  listOf(points).map(({ x, y }) => ({ label: asText(x), y: asNumber(y) }));

/**
 * A value axis from the smallest value to the largest, or to the multiples of `step` around them: spread it into the
 * chart. Equal values stand on zero, so that their bars have a height.
 */
export function axisOf(points: ChartPoint[], step?: number) {
  if (!points.length) return {};
  const values = points.map(({ y }) => y);
  const [least, most] = [Math.min(...values), Math.max(...values)];
  const [min, max] = step ? [Math.floor(least / step) * step, Math.ceil(most / step) * step] : [least, most];
  return min < max ? { min, max } : { min: Math.min(0, least), max: Math.max(10, most) };
}
