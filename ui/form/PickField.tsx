import { type ReactNode, useState } from 'react';
import { Keyboard } from 'react-native';
import type { IconName } from '#/ui/controls/Icon';
import { FloatingTextInput } from './FloatingTextInput';

/** What every field that is chosen and not typed takes. */
export type PickProps = {
  label: string;
  required?: boolean;
  disabled?: boolean;
  /** Looks disabled, yet opens. */
  dim?: boolean;
  error?: string;
  /** Shortens a long label while it rests in the empty field. */
  truncateLabel?: boolean;
  /** Asked at a tap: false keeps the sheet closed. */
  mayOpen?: () => boolean;
};

type Props = Omit<PickProps, 'label'> & {
  label?: string;
  /** Names a field without a label, for screen readers. */
  name?: string;
  shown: string;
  icon?: IconName;
  /** The sheet that the field opens. */
  children: (open: boolean, close: () => void) => ReactNode;
};

/** A read-only field with the sheet that a tap on it opens. */
export function PickField({
  label,
  name,
  shown,
  icon = 'chevron-down',
  required,
  disabled = false,
  dim = false,
  error,
  truncateLabel,
  mayOpen,
  children,
}: Props) {
  const [open, setOpen] = useState(false);

  function openSheet() {
    if (mayOpen && !mayOpen()) return;
    Keyboard.dismiss();
    setOpen(true);
  }

  return (
    <>
      <FloatingTextInput
        label={label}
        inputValue={shown}
        editable={false}
        editableBg={!disabled && !dim}
        required={required}
        error={error}
        truncateLabel={truncateLabel}
        iconName={icon}
        iconLabel={name}
        iconPress={disabled ? undefined : openSheet}
      />
      {children(open, () => setOpen(false))}
    </>
  );
}
