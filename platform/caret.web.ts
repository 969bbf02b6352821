/** When a field takes something else than was typed, it gets a new text and the caret jumps behind it: so would the next digit. */
export function keepCaretInPlace() {
  let typed = '';
  let behind = 0; // signs behind the caret

  const note = ({ target }: Event) => {
    const field = target as HTMLInputElement;
    typed = field.value;
    behind = typed.length - (field.selectionStart ?? typed.length);
  };
  const restore = ({ target }: Event) => {
    const field = target as HTMLInputElement;
    if (behind === 0 || field.value === typed || field !== document.activeElement) return;
    const place = Math.max(0, field.value.length - behind);
    field.setSelectionRange(place, place);
  };
  document.addEventListener('input', note, true); // before the field has judged what was typed, and after it
  document.addEventListener('input', restore);
}
