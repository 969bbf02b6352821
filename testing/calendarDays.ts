import { formatDay, monthNames, parseDay } from '#/core/values/dates';
import type { openApp } from './openApp';

/** What a day's button on the calendar is called. */
export function dayOnCalendar(day: string) {
  const date = parseDay(day)!;
  return `${date.getDate()} ${monthNames[date.getMonth()]} ${date.getFullYear()}`;
}

/** A day that the calendar shows after one "Next month", whatever day it is today. */
export function dayOfNextMonth(number: number) {
  const now = new Date();
  return formatDay(new Date(now.getFullYear(), now.getMonth() + 1, number));
}

/** Picks that day of the next month in a date field that is empty, or holds a day of this month. */
export async function pickDay(app: Awaited<ReturnType<typeof openApp>>, label: string, number: number) {
  await app.choose(label, 'Next month');
  await app.press(dayOnCalendar(dayOfNextMonth(number)));
}
