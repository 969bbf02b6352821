import { groupDigits } from '#/core/values/amounts';
import { asNumber } from '#/core/values/conversions';
import type { Loose } from '#/core/values/Loose';

const units = ['', 'One', 'Two', 'Three', 'Four', 'Five', 'Six', 'Seven', 'Eight', 'Nine'];
const teens = [
  '',
  'Eleven',
  'Twelve',
  'Thirteen',
  'Fourteen',
  'Fifteen',
  'Sixteen',
  'Seventeen',
  'Eighteen',
  'Nineteen',
];
const tens = ['', 'Ten', 'Twenty', 'Thirty', 'Forty', 'Fifty', 'Sixty', 'Seventy', 'Eighty', 'Ninety'];

// There is no word above "Thousand": the thousands are read as a number of their own.
function wordsOf(whole: number): (string | undefined)[] {
  if (whole >= 1000) return [...wordsOf(Math.floor(whole / 1000)), 'Thousand', ...wordsOf(whole % 1000)];
  if (whole >= 100) return [units[Math.floor(whole / 100)], 'Hundred', ...wordsOf(whole % 100)];
  if (whole > 10 && whole < 20) return [teens[whole - 10]];
  return [tens[Math.floor(whole / 10)], units[whole % 10]];
}

/** An amount with two decimals in words: "571.20" is "Five Hundred Seventy One and Twenty". */
export function numberToWords(amount: string) {
  const [rupees, paise] = amount.split('.').map(part => wordsOf(asNumber(part)).filter(Boolean).join(' '));
  return [rupees || 'Zero', paise].filter(Boolean).join(' and ');
}

/** With the commas of an Indian amount. The number 0 counts as no amount; "0.00" is one. */
export const formatNumber = (value: Loose) => (value ? groupDigits(String(value)) : '');
