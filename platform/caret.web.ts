/** When a field takes something else than was typed, it gets a new text and the caret jumps behind it: so would the next digit. */
export function keepCaretInPlace() {
  let typed = '';
  let caret = 0;

  const note = ({ target }: Event) => {
    const field = target as HTMLInputElement;
    typed = field.value;
    caret = field.selectionStart ?? typed.length;
  };
  const restore = ({ target }: Event) => {
    const field = target as HTMLInputElement;
    if (caret === typed.length || field.value === typed || field !== document.activeElement) return;
    // A dropped sign takes the caret back with it. Where the end was cut it stays: a point makes 4.50 of 4500.
    const rest = typed.slice(caret);
    const isDropped = !field.value.startsWith(typed.slice(0, caret)) && field.value.endsWith(rest);
    const place = isDropped ? field.value.length - rest.length : caret;
    field.setSelectionRange(place, place);
  };
  document.addEventListener('input', note, true); // before the field has judged what was typed, and after it
  document.addEventListener('input', restore);
}
