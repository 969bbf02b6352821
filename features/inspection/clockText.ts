import { numberIn } from '#/core/values/conversions';
import { twoDigits } from '#/core/values/dates';

/** A stored time, which is a record of `hour` and `minute`, as HH:MM. Empty unless it has both. */
export function clockText(time: unknown) {
  const { hour, minute } = (time ?? {}) as { hour?: unknown; minute?: unknown };
  const parts = [hour, minute].map(numberIn);
  return parts.includes(undefined) ? '' : parts.map(part => twoDigits(Math.trunc(part!))).join(':');
}
