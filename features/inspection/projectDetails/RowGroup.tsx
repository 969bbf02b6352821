import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { t } from '#/core/i18n/translate';
import { Button } from '#/ui/controls/Button';
import { IconButton } from '#/ui/controls/IconButton';
import { type FieldRow, Fields } from '#/ui/form/Fields';
import { useReadOnly } from '#/ui/form/ReadOnly';
import { Section } from '#/ui/page/Section';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { Row } from './projectDetails';

type Props = {
  title: string;
  rows: Row[];
  onChange: (rows: Row[]) => void;
  most: number;
  emptyRow: () => Row;
  /** The fields of the row of that number. */
  fieldsOf: (number: number) => FieldRow<Row>[];
  /** Works out what follows from the change of one value. */
  afterChange?: (row: Row, changed: string) => Row;
  /** Stands below the rows. */
  children?: ReactNode;
};

/** Numbered rows of one kind. A row is added at the end, and only the last can be removed. */
export function RowGroup({ title, rows, onChange, most, emptyRow, fieldsOf, afterChange, children }: Props) {
  const readOnly = useReadOnly();

  /** One row as the form that `Fields` asks for. */
  function formOf(values: Row) {
    const setter = (name: string) => (text: string) => {
      const changed = { ...values, [name]: text };
      onChange(rows.map(row => (row === values ? (afterChange?.(changed, name) ?? changed) : row)));
    };
    return {
      values,
      text: (name: string) => ({ inputValue: values[name]!, onChangeText: setter(name), error: undefined }),
      choice: (name: string) => ({ value: values[name]!, onChange: setter(name), error: undefined }),
    };
  }

  const plus = !readOnly && rows.length < most && (
    <IconButton
      icon="plus-circle-outline"
      label={`Add to ${title}`}
      size={28}
      color={colors.primary}
      onPress={() => onChange([...rows, emptyRow()])}
      style={styles.plus}
    />
  );

  return (
    <Section title={title} action={plus}>
      {rows.map((row, index) => (
        <View key={index} role="group" accessibilityLabel={`${title} ${index + 1}`} style={styles.row}>
          <View style={styles.head}>
            <Text style={[CommonStyles.regularBold, styles.badge]}>{index + 1}</Text>
            {index > 0 && !readOnly && (
              <Button
                title={t('remove')}
                look="plainDanger"
                disabled={index < rows.length - 1}
                onPress={() => onChange(rows.slice(0, -1))}
              />
            )}
          </View>
          <Fields form={formOf(row)} rows={fieldsOf(index + 1)} />
        </View>
      ))}
      {children}
    </Section>
  );
}

const styles = StyleSheet.create({
  plus: { marginVertical: -6 },
  row: { gap: 8, padding: 10, borderRadius: 8, borderWidth: 1, borderColor: colors.grey },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  badge: {
    width: 28,
    lineHeight: 28,
    borderRadius: 14,
    overflow: 'hidden',
    textAlign: 'center',
    color: colors.white,
    backgroundColor: colors.primary,
  },
});
