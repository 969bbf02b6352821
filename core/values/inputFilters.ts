// A filter stores the new text of a field only when it is acceptable; otherwise the field keeps its own.

type Store = (text: string) => void;

export function handleNumberChange(text: string, store: Store) {
  if (/^[0-9]*$/.test(text)) store(text);
}

export function handleNumberChangeDecimal(text: string, store: Store) {
  if (/^[0-9]*(\.[0-9]{0,2})?$/.test(text)) store(text);
}

export const handleNumericInput = handleNumberChangeDecimal;

/** A percentage: anything above 100 becomes 100. */
export function handleTaxesInput(text: string, store: Store) {
  handleNumberChangeDecimal(text, accepted => store(Number(accepted) > 100 ? '100' : accepted));
}

/**
 * What a change leaves in an address: of what was typed, only the signs that the server takes. What stood there before
 * keeps its own, so that house 12/3 of the map doesn't become 123.
 */
export function addressIn(text: string, before: string) {
  const shorter = Math.min(text.length, before.length);
  let start = 0;
  while (start < shorter && text[start] === before[start]) start++;
  let end = 0;
  while (end < shorter - start && text.at(-1 - end) === before.at(-1 - end)) end++;
  const typed = text.slice(start, text.length - end);
  return text.slice(0, start) + typed.replace(/[^A-Za-z0-9 ,.-]/g, '') + text.slice(text.length - end);
}
