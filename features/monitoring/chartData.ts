import { listOf, type ServerList } from '#/core/api/listOf';
import { asText, leadingNumber } from '#/core/values/conversions';

/** The server's letters for a day, a week, a month and a year. */
export type Period = 'D' | 'W' | 'M' | 'Y';

/** A single value as the server tells it. */
export type Told = string | number | null;

/** What was generated in one hour, on one day or in one month. */
export type GenerationRow = { Hour?: Told; day?: Told; Month?: Told; Generation?: Told };

type ChartPoint = { x: number; y: number; value: number; label: string };

type ChartData = { points: ChartPoint[]; min: number; max: number };

const NOTHING: ChartData = { points: [], min: 0, max: 0 };
const SLIVER = 0.1; // by which a time without generation still shows above the axis

// Of several label fields in one list, the first here counts.
const labelFields = [
  ['Hour', 'D'],
  ['day', 'M'],
  ['Month', 'Y'],
] as const;

const valueOf = ({ Generation }: GenerationRow) => leadingNumber(asText(Generation));

/**
 * The points of the period that was asked for. Rows of another period give none, and neither do hours or days of which
 * one is unnamed. A week has no label field of its own, so its rows are known by the question alone.
 */
export function processChartData(chartData: ServerList<GenerationRow>, period: Period): ChartData {
  const rows = listOf(chartData);
  const [field, fills] = labelFields.find(([name]) => rows.some(row => row[name] !== undefined)) ?? [];
  if (!field || (period !== 'W' && period !== fills)) return NOTHING;
  if (field !== 'Month' && rows.some(row => row[field] === undefined || row[field] === null)) return NOTHING;

  const values = rows.map(valueOf);
  return {
    points: rows.map((row, x) => ({ x, y: values[x] || SLIVER, value: values[x]!, label: asText(row[field]) })),
    min: Math.min(...values),
    max: Math.max(...values),
  };
}
