/** Puts the commas of an Indian amount into a number's text: before the last three digits, then before every two. */
export function groupDigits(number: string) {
  const [whole = '', ...decimals] = number.split('.');
  return [whole.replace(/\d(?=(\d\d)+\d$)/g, '$&,'), ...decimals].join('.');
}

/** An amount with two decimals, such as 12,34,567.89. What is no number counts as nothing. */
export function formatAmount(amount: number | string | null | undefined) {
  const number = Number(amount ?? 0);
  return groupDigits((Number.isFinite(number) ? number : 0).toFixed(2));
}
