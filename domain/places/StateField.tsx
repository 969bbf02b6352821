import { listOf } from '#/core/api/listOf';
import { t } from '#/core/i18n/translate';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { textOf } from '#/ui/choices/choices';
import type { PickProps } from '#/ui/form/PickField';
import { type StateItem, useStates } from './useStates';

type Props = Omit<PickProps, 'label'> & {
  label?: string;
  /** The sheet's title. */
  title?: string;
  /** The chosen state's id. A form that keeps names alone leaves it out. */
  value?: string | number | null;
  name?: string;
  onChange: (state: StateItem) => void;
};

/** The choice of a state. It loads the states itself. */
export function StateField({ label = t('state'), title = t('selectState'), value, name, onChange, ...field }: Props) {
  const states = useStates();
  const choices = listOf(states.reply?.data).sort((one, other) => textOf(one).localeCompare(textOf(other)));
  return (
    <ChoiceField
      {...field}
      label={label}
      title={title}
      value={value ?? choices.find(state => state.value === name)?.id}
      shown={name}
      choices={choices}
      from={states}
      onChange={(_, state) => onChange(state)}
    />
  );
}
