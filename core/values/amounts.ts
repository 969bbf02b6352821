import { asText } from './conversions';
import type { Loose } from './Loose';

/** Puts the commas of an Indian amount into a number's text: before the last three digits, then before every two. */
export function groupDigits(number: string) {
  const [whole = '', ...decimals] = number.split('.');
  return [whole.replace(/\d(?=(\d\d)+\d$)/g, '$&,'), ...decimals].join('.');
}

/** An amount with two decimals, such as 12,34,567.89. What is no number counts as nothing. */
export function formatAmount(amount: Loose) {
  const number = Number(amount ?? 0);
  return groupDigits((Number.isFinite(number) ? number : 0).toFixed(2));
}

/** A computed figure with at most two decimals. */
export const rounded = (figure: number) => Number(figure.toFixed(2));

/** An amount as the server wrote it, behind the sign of the rupee. */
export const rupees = (amount: unknown) => `₹ ${asText(amount)}`;
