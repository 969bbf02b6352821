import { memo } from 'react';
import { PickField, type PickProps } from '#/ui/form/PickField';
import { type Choice, choiceOf, textOf } from './choices';
import { ChoiceSheet, type SheetProps } from './ChoiceSheet';

/** What the fields with a sheet of entries share. */
export type SheetFieldProps<Entry extends Choice> = PickProps &
  Pick<SheetProps<Entry>, 'choices' | 'emptyText' | 'from'> & {
    /** The sheet's title; "Select" and the label when not given. */
    title?: string;
  };

type Props<Entry extends Choice> = SheetFieldProps<Entry> &
  Pick<SheetProps<Entry>, 'alwaysSearchable' | 'onClear' | 'clearStays' | 'pictureOf'> & {
    /** The id of the chosen entry, or "" for none. */
    value: string | number | null | undefined;
    onChange: (id: string, choice: Entry) => void;
    /** What to show when the chosen entry isn't among the choices, for instance before they have loaded. */
    shown?: string;
  };

function Field<Entry extends Choice>({ onChange, onClear, shown = '', ...given }: Props<Entry>) {
  const chosen = choiceOf(given.choices, given.value);
  return (
    <PickField {...given} shown={chosen ? textOf(chosen) : shown}>
      {(open, close) => (
        <ChoiceSheet
          {...given}
          title={given.title ?? `Select ${given.label}`}
          open={open}
          onClose={close}
          onClear={chosen || shown ? onClear : undefined}
          onChoose={choice => {
            close();
            onChange(String(choice.id), choice);
          }}
        />
      )}
    </PickField>
  );
}

/** A field that opens a sheet of entries and keeps the one that is tapped. */
export const ChoiceField = memo(Field) as typeof Field;
