import { StyleSheet, View } from 'react-native';
import { saysOne } from '#/core/api/flags';
import { listOf } from '#/core/api/listOf';
import { asText } from '#/core/values/conversions';
import { ChipChoice } from '#/ui/choices/ChipChoice';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { choicesOfTexts, textOf } from '#/ui/choices/choices';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import type { EnquiryFormField } from './enquiryForm';
import type { EnquiryForm } from './useEnquiryForm';

/** The dropdowns that open. Any other is sent as the server has filled it. */
const sheetTitles: Record<string, string | undefined> = {
  state: 'Select State',
  city: 'Select City',
  contact_person: 'Select Contact Person',
};

/** One field of the quote form, drawn by its kind. */
export function EnquiryField({ field, form }: { field: EnquiryFormField; form: EnquiryForm }) {
  const { input_name: name, input_type: kind } = field;
  const common = { label: asText(field.display_name), error: form.errors[name] };
  const required = saysOne(field.is_required);
  const choices = listOf(field.input_value_array);

  if (kind === 'dropdown') {
    return (
      <ChoiceField
        {...common}
        required={required}
        title={sheetTitles[name]}
        mayOpen={() => sheetTitles[name] !== undefined}
        choices={choices}
        from={name === 'city' ? form.cities : undefined}
        value={field.input_value_id}
        shown={asText(field.input_value)}
        onChange={(_id, choice) => form.choose(field, choice)}
      />
    );
  }
  if (kind === 'select_tag') {
    return (
      <View style={styles.options}>
        <ChipChoice
          {...common}
          color="#f5a623"
          choices={choicesOfTexts(choices.map(textOf))}
          value={form.deliveryOption}
          onChange={option => form.chooseDelivery(field, option)}
        />
      </View>
    );
  }
  return (
    <FloatingTextInput
      {...common}
      required={required}
      inputValue={asText(field.input_value)}
      onChangeText={text => form.type(field, text)}
      keyboardType={kind === 'number' ? 'numeric' : 'default'}
      multiline={kind !== 'number'}
      textStyle={styles.text}
    />
  );
}

const styles = StyleSheet.create({
  text: { minHeight: 34 }, // mostly a name or an address: the field starts as one line and grows
  options: { marginTop: 12, marginHorizontal: 4 },
});
