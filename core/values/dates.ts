// A day is the text DD-MM-YYYY and a time HH:MM, both as the device's own clock has them.
// An ISO text would name yesterday for the first hours of an Indian morning.

export const monthNames = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];

export const twoDigits = (part: number) => String(part).padStart(2, '0');
const four = (year: number) => String(year).padStart(4, '0');

export const formatDay = (date: Date) =>
  `${twoDigits(date.getDate())}-${twoDigits(date.getMonth() + 1)}-${four(date.getFullYear())}`;
export const formatTime = (date: Date) => `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`;
export const formatDayAndTime = (date: Date) => `${formatDay(date)} ${formatTime(date)}`;

/** What a clock shows: the day as YYYY-MM-DD and the time as HH:MM:SS, of one reading. */
export const readClock = (date = new Date()) => ({
  day: yearFirst(formatDay(date)),
  time: `${formatTime(date)}:${twoDigits(date.getSeconds())}`,
});

/** A time as its minutes after midnight, and back. */
export function minutesOf(time: string) {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  return hour * 60 + minute;
}
export const timeOf = (minutes: number) => `${twoDigits(Math.floor(minutes / 60))}:${twoDigits(minutes % 60)}`;

export const today = () => formatDay(new Date());

/**
 * Reads a day as the app writes it or as the server sends it, with "-" or "/" and the year at either end, and the
 * time behind it if there is one. A text that names no day gives nothing.
 */
export function parseDay(text?: string | null): Date | undefined {
  const parts = /^\s*(\d{1,4})[-/](\d{1,2})[-/](\d{1,4})(?:[ T]+(\d{1,2}):(\d{2}))?/.exec(text ?? '');
  if (!parts) return;
  const [first, month, last, hour, minute] = parts.slice(1).map(part => Number(part ?? 0)) as [
    number,
    number,
    number,
    number,
    number,
  ];
  const [year, day] = parts[1]!.length === 4 ? [first, last] : [last, first];
  const date = new Date(year, month - 1, day, hour, minute);
  if (year < 1000 || date.getMonth() !== month - 1 || date.getDate() !== day) return;
  return date;
}

/** The day as a few operations take it: YYYY-MM-DD. */
export function yearFirst(day?: string | null) {
  const date = parseDay(day);
  return date ? formatDay(date).split('-').reverse().join('-') : '';
}

/** The day as the app shows it, from any form that the server sends. */
export function dayFirst(day?: string | null) {
  const date = parseDay(day);
  return date ? formatDay(date) : '';
}
