import { memo, useState } from 'react';
import { Keyboard } from 'react-native';
import { ChoiceSheet } from './ChoiceSheet';
import { type Choice, choiceOf, textOf } from './choices';
import { FloatingTextInput } from './FloatingTextInput';

type Props<Entry extends Choice> = {
  label: string;
  /** The id of the chosen entry, or "" for none. */
  value: string | number | null | undefined;
  choices: Entry[];
  onChange: (id: string, choice: Entry) => void;
  /** What to show when the chosen entry isn't among the choices, for instance before they have loaded. */
  shown?: string;
  /** The sheet's title; "Select" and the label when not given. */
  title?: string;
  required?: boolean;
  disabled?: boolean;
  error?: string;
  /** What the sheet says when there is nothing to choose. */
  emptyText?: string;
};

function Field<Entry extends Choice>({
  label,
  value,
  choices,
  onChange,
  shown,
  title = `Select ${label}`,
  required,
  disabled = false,
  error,
  emptyText,
}: Props<Entry>) {
  const [open, setOpen] = useState(false);
  const chosen = choiceOf(choices, value);

  function openSheet() {
    Keyboard.dismiss();
    setOpen(true);
  }

  return (
    <>
      <FloatingTextInput
        label={label}
        inputValue={chosen ? textOf(chosen) : (shown ?? '')}
        editable={false}
        editableBg={!disabled}
        required={required}
        error={error}
        iconName="chevron-down"
        iconPress={disabled ? undefined : openSheet}
      />
      <ChoiceSheet
        title={title}
        open={open}
        onClose={() => setOpen(false)}
        choices={choices}
        value={value}
        emptyText={emptyText}
        onChoose={choice => {
          setOpen(false);
          onChange(String(choice.id), choice as Entry);
        }}
      />
    </>
  );
}

/** A field that opens a sheet of entries and keeps the one that is tapped. */
export const ChoiceField = memo(Field) as typeof Field;
