import type { ComponentProps } from 'react';
import { useStable } from '#/core/api/useStable';
import { countIn } from '#/core/values/inputFilters';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import type { Form } from '#/ui/form/useForm';
import { SideBySide } from '#/ui/page/SideBySide';
import { durationTypes } from './completion';

type Props = {
  form: Pick<Form<{ duration: string }>, 'text' | 'set' | 'setError'>;
  required?: boolean;
  unit: Omit<ComponentProps<typeof ChoiceField>, 'choices'>;
};

/** How long a task takes, beside its unit. */
export function DurationFields({ form, required, unit }: Props) {
  const handleDurationChange = useStable((digits: string) => {
    form.set.duration(digits);
    form.setError('duration', !digits && 'Duration cannot be empty.');
  });
  return (
    <SideBySide>
      <FloatingTextInput
        label="Duration"
        required={required}
        keyboardType="number-pad"
        filter={countIn}
        {...form.text('duration')}
        onChangeText={handleDurationChange}
      />
      <ChoiceField title="Hours" choices={durationTypes} {...unit} />
    </SideBySide>
  );
}
