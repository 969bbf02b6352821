import { StyleSheet, Text, View } from 'react-native';
import { t } from '#/core/i18n/translate';
import type { Form } from '#/ui/form/useForm';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { difference, type GedaValues, utilisation } from './geda';
import { FixedField, ReportFields, type Row } from './ReportFields';

type Props = {
  title: string;
  form: Form<GedaValues>;
  /** The reading of the last quarter and that of the present one. */
  rows: Row<keyof GedaValues>[];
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
      <ReportFields form={form} rows={rows} />
      <FixedField label={t('differenceInKw')} value={generated ?? String(stored ?? 0)} />
      <FixedField label={t('quarterlyCuf')} value={utilisation(generated, form.values) ?? '0'} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 8, marginTop: 8, padding: 12, borderRadius: 12, borderWidth: 1, borderColor: colors.inActiveBackground },
});
