import { formatDay, monthNames, parseDay } from '#/core/values/dates';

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
