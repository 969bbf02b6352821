import { memo } from 'react';
import type { ServerRecord } from '#/core/api/useServerRecord';
import { PickField, type PickProps } from '#/ui/form/PickField';
import { type Choice, choiceOf, sameId, textOf } from './choices';
import { ChoiceSheet } from './ChoiceSheet';

type Props = PickProps & {
  /** The ids of the chosen entries, in the order in which they were ticked. */
  value: string[];
  choices: Choice[];
  onChange: (ids: string[]) => void;
  /** The sheet's title; "Select" and the label when not given. */
  title?: string;
  emptyText?: string;
  /** What the choices are loaded from, so that the sheet can ask for them again. */
  from?: ServerRecord<unknown>;
};

/** A field that opens a sheet of check boxes and shows what is ticked. */
export const MultiChoiceField = memo(function MultiChoiceField({
  value,
  choices,
  onChange,
  title,
  emptyText,
  from,
  ...field
}: Props) {
  const toggle = ({ id }: Choice) =>
    onChange(value.some(one => sameId(one, id)) ? value.filter(one => !sameId(one, id)) : [...value, String(id)]);
  const shown = value.map(id => choiceOf(choices, id)).filter(choice => choice !== undefined);
  return (
    <PickField {...field} shown={shown.map(textOf).join(', ')}>
      {(open, close) => (
        <ChoiceSheet
          title={title ?? `Select ${field.label}`}
          open={open}
          onClose={close}
          choices={choices}
          value={value}
          onChoose={toggle}
          emptyText={emptyText}
          from={from}
        />
      )}
    </PickField>
  );
});
