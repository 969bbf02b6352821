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

/** A value axis from the smallest value to the largest: spread it into the chart. */
export function extentOf(points: ChartPoint[]) {
  const values = points.map(({ y }) => y);
  return values.length ? { min: Math.min(...values), max: Math.max(...values) } : {};
}
