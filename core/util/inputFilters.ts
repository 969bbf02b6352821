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
