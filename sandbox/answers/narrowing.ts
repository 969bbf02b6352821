import { parseDay } from '#/core/values/dates';
import { staff } from '../data/coworkers';
import { daysAgo } from '../data/days';
import { dateRanges } from '../data/kinds';
import type { Ask } from '../engine/answers';
import { byId } from '../engine/table';

/** The id of the co-worker who sent a request. */
export const whoAsks = ({ account }: Ask) => Number(account?.record.cus_id ?? staff.arjun);

/** Whether a filter of a request lets a value through. An empty one lets everything through. */
export const fits = (wanted: string | undefined, value: unknown) => !wanted || wanted === String(value);

/** Whether any of these values holds a search text. */
export const holds = (search = '', ...values: (string | number | null | undefined)[]) =>
  values.some(value =>
    String(value ?? '')
      .toLowerCase()
      .includes(search.trim().toLowerCase()),
  );

/**
 * Whether a moment lies in one of the `dateRanges`. No range, or a custom one without days, lets everything through.
 */
export function isInRange(moment: Date, rangeId: unknown, { from_date, to_date }: Ask['fields']) {
  const today = daysAgo(0);
  const [year, month] = [today.getFullYear(), today.getMonth()];
  const ranges: Record<string, [Date?, Date?]> = {
    Today: [today, today],
    Yesterday: [daysAgo(1), daysAgo(1)],
    'Last 7 days': [daysAgo(6), today],
    'This Month': [new Date(year, month, 1), new Date(year, month + 1, 0)],
    'This Year': [new Date(year, 0, 1), new Date(year, 11, 31)],
    'Custom Range': [parseDay(from_date), parseDay(to_date)],
  };
  const day = new Date(moment.getFullYear(), moment.getMonth(), moment.getDate());
  const [first = day, last = day] = ranges[byId(dateRanges, rangeId)?.name ?? ''] ?? [];
  return day >= first && day <= last;
}
