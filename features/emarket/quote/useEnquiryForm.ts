import { useState } from 'react';
import { listOf } from '#/core/api/listOf';
import { useServerRecord } from '#/core/api/useServerRecord';
import { asText } from '#/core/values/conversions';
import { showFirstError } from '#/ui/form/ErrorsInView';
import {
  type Edits,
  editsOfChoice,
  type EnquiryFormField,
  type EnquiryFormSection,
  type FormChoice,
  isValidData,
  readFields,
} from './enquiryForm';

/** The form that the server describes, with what the user has entered written into it. */
export function useEnquiryForm(described: EnquiryFormSection[]) {
  const [edits, setEdits] = useState<Edits>({});
  const [deliveryOption, setDeliveryOption] = useState('');
  const [errors, setErrors] = useState<Record<string, string | undefined>>({});

  // Until the user chooses a state, the cities are those that came with the form.
  const state_id = asText(edits.state?.input_value_id);
  const cities = useServerRecord<{ result?: FormChoice[] }>(
    'marketPlaceCityByStatId',
    { state_id },
    { isList: true, when: state_id !== '' },
  );
  const asEdited = (field: EnquiryFormField): EnquiryFormField => ({
    ...field,
    ...edits[field.input_name],
    ...(field.input_name === 'city' && state_id !== '' && { input_value_array: cities.reply?.result }),
  });
  const sections = described.map(section => ({
    title: asText(section.header_name),
    fields: listOf(section.input_fields).map(asEdited),
  }));

  const edit = (more: Edits) => setEdits(known => ({ ...known, ...more }));
  const setError = (name: string, error?: string) => setErrors(known => ({ ...known, [name]: error }));

  return {
    sections,
    errors,
    deliveryOption,
    cities: state_id === '' ? undefined : cities,
    type: (field: EnquiryFormField, input_value: string) => edit({ [field.input_name]: { input_value } }),
    choose(field: EnquiryFormField, choice: FormChoice) {
      edit(editsOfChoice(field, choice));
      setError(field.input_name, isValidData(asText(choice.text), field.validation));
    },
    chooseDelivery(field: EnquiryFormField, option: string) {
      setDeliveryOption(option);
      setError(field.input_name);
    },
    /** Gives the fields to send when nothing is wrong; otherwise it shows what is. */
    check() {
      const found = readFields(
        sections.flatMap(({ fields }) => fields),
        deliveryOption,
      );
      setErrors(found.errors);
      const [first] = Object.values(found.errors);
      if (!first) return found.values;
      showFirstError(first);
    },
  };
}

export type EnquiryForm = ReturnType<typeof useEnquiryForm>;
