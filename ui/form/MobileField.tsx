import { type ComponentProps, memo } from 'react';
import { t } from '#/core/i18n/translate';
import { mobileIn } from '#/core/values/phone';
import { FloatingTextInput } from './FloatingTextInput';
import { useReadOnly } from './ReadOnly';
import { useContactPicker } from './useContactPicker';

type Props = {
  label?: string;
  inputValue: string;
  onChangeText: (number: string) => void;
  required?: boolean;
  error?: string;
  editable?: boolean;
  hint?: string;
};

/** What both fields for a number have in common. */
function NumberField({ label = t('mobileNumber'), ...field }: ComponentProps<typeof FloatingTextInput> & Props) {
  return <FloatingTextInput label={label} {...field} filter={mobileIn} keyboardType="number-pad" />;
}

/** The user's own mobile number of ten digits, which the device can fill in. */
export const OwnMobileField = memo(function OwnMobileField(props: Props) {
  return <NumberField {...props} autoComplete="tel-national" textContentType="telephoneNumber" />;
});

/** A field for a mobile number of ten digits, typed or taken from the contacts. */
export const MobileField = memo(function MobileField(props: Props) {
  const contacts = useContactPicker(props.onChangeText);
  const readOnly = useReadOnly();
  if (readOnly || props.editable === false) return <NumberField {...props} />;
  return (
    <>
      <NumberField {...props} iconName="contacts" iconLabel="Contacts" iconPress={() => void contacts.open()} />
      {contacts.sheet}
    </>
  );
});
