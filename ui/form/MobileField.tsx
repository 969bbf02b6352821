import { type ComponentProps, memo } from 'react';
import { t } from '#/core/i18n/translate';
import { changeOf, digitsIn } from '#/core/values/inputFilters';
import { removeCountryCode } from '#/core/values/phone';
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
};

const LENGTH = 10;

/**
 * What a change leaves in the field: of what is typed, digits alone.
 * An eleventh isn't taken, but a whole number may be pasted with its country code.
 */
function numberOf(text: string, before: string) {
  const { typed } = changeOf(text, before);
  if (!typed || digitsIn(text).length <= LENGTH) return digitsIn(text, before);
  return typed.length === 1 ? before : removeCountryCode(text);
}

/** What both fields for a number have in common. */
function NumberField({ label = t('mobileNumber'), ...field }: ComponentProps<typeof FloatingTextInput> & Props) {
  return <FloatingTextInput label={label} {...field} filter={numberOf} keyboardType="number-pad" />;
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
