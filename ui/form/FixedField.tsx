import { asText } from '#/core/values/conversions';
import { FloatingTextInput } from './FloatingTextInput';

/** A value among the fields of a form that is shown and never typed. */
export const FixedField = ({ label, value }: { label: string; value: unknown }) => (
  <FloatingTextInput label={label} inputValue={asText(value)} editable={false} editableBg={false} />
);
