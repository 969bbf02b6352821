import { StyleSheet, Text, View } from 'react-native';
import { t } from '#/core/i18n/translate';
import { asText } from '#/core/values/conversions';
import { type FieldRow, Fields } from '#/ui/form/Fields';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { ReadOnly } from '#/ui/form/ReadOnly';
import type { Form } from '#/ui/form/useForm';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { difference, type GedaValues, utilisation } from './geda';

type Props = {
  title: string;
  form: Form<GedaValues>;
  /** The reading of the last quarter and that of the present one. */
  rows: FieldRow<GedaValues>[];
  /** The difference that the server holds, for readings that give none. */
  stored?: string | number | null;
};

/** Two readings of one meter and what follows from them, which the server works out for itself. */
export function Readings({ title, form, rows, stored }: Props) {
  const [last, present] = rows.map(({ name }) => form.values[name]);
  const generated = difference(last!, present!);
  return (
    <View style={styles.box}>
      <Text style={CommonStyles.regularBold}>{title}</Text>
      <Fields form={form} rows={rows} />
      <ReadOnly>
        <FloatingTextInput label={t('differenceInKw')} inputValue={generated ?? (asText(stored) || '0')} />
        <FloatingTextInput label={t('quarterlyCuf')} inputValue={utilisation(generated, form.values) ?? '0'} />
      </ReadOnly>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 8, marginTop: 8, padding: 12, borderRadius: 12, borderWidth: 1, borderColor: colors.inActiveBackground },
});
