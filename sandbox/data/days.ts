import { formatDay } from '#/core/values/dates';

// Samples are dated from today, so that "this week" and "overdue" stay true.

/** A moment so many days ago, at a time of that day. Negative days lie ahead. */
export function daysAgo(days: number, time = '00:00') {
  const now = new Date();
  const [hours, minutes] = time.split(':').map(Number);
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() - days, hours, minutes);
}

/** The same as DD-MM-YYYY. */
export const dayAgo = (days: number) => formatDay(daysAgo(days));

/** "05:15 PM" */
export function clockTime(date: Date) {
  const two = (part: number) => String(part).padStart(2, '0');
  return `${two(date.getHours() % 12 || 12)}:${two(date.getMinutes())} ${date.getHours() < 12 ? 'AM' : 'PM'}`;
}

/** "24-12-2026 05:15 PM" */
export const dayAndClockTime = (date: Date) => `${formatDay(date)} ${clockTime(date)}`;
