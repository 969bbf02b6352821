import { rounded } from '#/core/values/amounts';

/** A computed figure with two decimals. What rounds to nothing has no sign. */
export function twoDecimals(number: number) {
  const text = number.toFixed(2);
  return Number(text) === 0 ? '0.00' : text;
}

/** A computed figure to the paisa, without zeros at its end. */
export const toPaisa = (number: number) => String(rounded(number));

/** Whether a whole text is a number, and not only its start. */
export const isNumber = (text: string) => /^-?(\d+\.?\d*|\.\d+)$/.test(text);
