import { memo, type ReactNode } from 'react';
import type { ServerRecord } from '#/core/api/useServerRecord';
import { PickField, type PickProps } from '#/ui/form/PickField';
import { type Choice, choiceOf, textOf } from './choices';
import { ChoiceSheet } from './ChoiceSheet';

type Props<Entry extends Choice> = PickProps & {
  /** The id of the chosen entry, or "" for none. */
  value: string | number | null | undefined;
  choices: Entry[];
  onChange: (id: string, choice: Entry) => void;
  /** What to show when the chosen entry isn't among the choices, for instance before they have loaded. */
  shown?: string;
  /** The sheet's title; "Select" and the label when not given. */
  title?: string;
  /** What the sheet says when there is nothing to choose. */
  emptyText?: string;
  /** The sheet has its search however few the choices are. */
  alwaysSearchable?: boolean;
  /** What the choices are loaded from, so that the sheet can ask for them again. */
  from?: ServerRecord<unknown>;
  /** Lets the user take a choice back. */
  onClear?: () => void;
  /** The sheet stays open after that. */
  clearStays?: boolean;
  /** What stands before an entry's text in the sheet. */
  pictureOf?: (choice: Entry) => ReactNode;
};

function Field<Entry extends Choice>({
  value,
  choices,
  onChange,
  shown = '',
  title,
  emptyText,
  alwaysSearchable,
  from,
  onClear,
  clearStays,
  pictureOf,
  ...field
}: Props<Entry>) {
  const chosen = choiceOf(choices, value);
  return (
    <PickField {...field} shown={chosen ? textOf(chosen) : shown}>
      {(open, close) => (
        <ChoiceSheet
          title={title ?? `Select ${field.label}`}
          open={open}
          onClose={close}
          choices={choices}
          value={value}
          emptyText={emptyText}
          alwaysSearchable={alwaysSearchable}
          from={from}
          pictureOf={pictureOf}
          onClear={onClear && (chosen || shown) ? onClear : undefined}
          clearStays={clearStays}
          onChoose={choice => {
            close();
            onChange(String(choice.id), choice as Entry);
          }}
        />
      )}
    </PickField>
  );
}

/** A field that opens a sheet of entries and keeps the one that is tapped. */
export const ChoiceField = memo(Field) as typeof Field;
