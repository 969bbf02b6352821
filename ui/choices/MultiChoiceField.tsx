import { memo } from 'react';
import { PickField } from '#/ui/form/PickField';
import type { SheetFieldProps } from './ChoiceField';
import { type Choice, choiceOf, sameId, textOf } from './choices';
import { ChoiceSheet } from './ChoiceSheet';

type Props = SheetFieldProps<Choice> & {
  /** The ids of the chosen entries, in the order in which they were ticked. */
  value: string[];
  onChange: (ids: string[]) => void;
};

/** A field that opens a sheet of check boxes and shows what is ticked. */
export const MultiChoiceField = memo(function MultiChoiceField({ onChange, ...given }: Props) {
  const { label, title = `Select ${label}`, value, choices } = given;
  const toggle = ({ id }: Choice) =>
    onChange(value.some(one => sameId(one, id)) ? value.filter(one => !sameId(one, id)) : [...value, String(id)]);
  const shown = value.map(id => choiceOf(choices, id)).filter(choice => choice !== undefined);
  return (
    <PickField {...given} shown={shown.map(textOf).join(', ')}>
      {(open, close) => <ChoiceSheet {...given} title={title} open={open} onClose={close} onChoose={toggle} />}
    </PickField>
  );
});
