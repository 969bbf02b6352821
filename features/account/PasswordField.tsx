import { type ComponentProps, useState } from 'react';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';

type Props = Pick<
  ComponentProps<typeof FloatingTextInput>,
  'label' | 'inputValue' | 'onChangeText' | 'error' | 'required' | 'hint'
> & {
  /** For a password that is being made up: the device then offers one, and remembers it. */
  isNew?: boolean;
};

/** A masked field with an eye that shows what was typed. */
export function PasswordField({ isNew = false, ...field }: Props) {
  const [masked, setMasked] = useState(true);
  return (
    <FloatingTextInput
      {...field}
      showPassword={masked}
      iconName={masked ? 'eye' : 'eye-off'}
      iconPress={() => setMasked(!masked)}
      autoCapitalize="none"
      autoComplete={isNew ? 'new-password' : 'current-password'}
      textContentType={isNew ? 'newPassword' : 'password'}
    />
  );
}
