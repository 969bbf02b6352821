import { listOf, type ServerList } from '#/core/api/listOf';
import { asText, numberIn } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import type { Choice } from '#/ui/choices/choices';

export type FieldValidation = {
  validation_type?: string | null;
  min_length?: number | string | null;
  max_length?: number | string | null;
  validation_message?: string | null;
};

/** Contact persons bring their address and number along. */
export type FormChoice = Choice & { email?: string | null; mobile?: string | null };

export type EnquiryFormField = {
  input_name: string;
  display_name?: string | null;
  /** "dropdown", "number" or "select_tag"; anything else is free text. */
  input_type?: string | null;
  /** Only the star: what is checked stands in `validation`. */
  is_required?: unknown;
  input_value?: string | null;
  input_value_id?: Id | null;
  input_value_array?: ServerList<FormChoice>;
  validation?: ServerList<FieldValidation>;
};

export type EnquiryFormSection = { header_name?: string | null; input_fields?: ServerList<EnquiryFormField> };

/** What the user has made of the server's fields, by their names. */
export type Edits = Record<string, Partial<EnquiryFormField>>;

function fails({ validation_type, min_length, max_length }: FieldValidation, value: string) {
  switch (validation_type) {
    case 'length':
      return value.length < (numberIn(min_length) ?? 0) || value.length > (numberIn(max_length) ?? Infinity);
    case 'not_empty':
      return value.trim() === '';
    case 'delivery_option':
      return value === '';
    default:
      return false;
  }
}

/** The message of the first rule that a value breaks. */
export function isValidData(value: string, rules: EnquiryFormField['validation']) {
  const broken = listOf(rules).find(rule => fails(rule, value));
  return broken && (broken.validation_message || 'Please check this field');
}

/** What a choice in a dropdown changes, in its own field and in others. */
export function editsOfChoice(field: EnquiryFormField, choice: FormChoice): Edits {
  const id = asText(choice.id);
  const edits: Edits = { [field.input_name]: { input_value_id: id, input_value: asText(choice.text) } };
  if (field.input_name === 'contact_person')
    return { ...edits, email: { input_value: asText(choice.email) }, mobile: { input_value: asText(choice.mobile) } };
  if (field.input_name === 'state' && id !== asText(field.input_value_id))
    return { ...edits, city: { input_value_id: '', input_value: '' } };
  return edits;
}

/**
 * What the fields send, in their order, and what is wrong with them. All "select_tag" fields share `deliveryOption`.
 */
export function readFields(fields: EnquiryFormField[], deliveryOption: string) {
  const values: Record<string, string> = {};
  const errors: Record<string, string | undefined> = {};
  for (const { input_name, input_type, input_value, input_value_id, validation } of fields) {
    const shown = input_type === 'select_tag' ? deliveryOption : asText(input_value);
    const error = isValidData(shown, validation);
    if (error) errors[input_name] = error;
    values[input_name] = input_type === 'dropdown' ? asText(input_value_id) : shown;
  }
  return { values, errors };
}
