import { StyleSheet, Text, type TextStyle, View } from 'react-native';
import type { Loose } from '#/core/values/Loose';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

type Column = { title: string; /** Twice as wide, and read from the left. */ wide?: boolean; highlighted?: boolean };

type Props = { columns: Column[]; rows: Loose[][]; /** Grey in place of the primary colour. */ quiet?: boolean };

/** A few rows of facts under their titles. */
export function Table({ columns, rows, quiet = false }: Props) {
  const ink = quiet ? colors.grey : colors.primary;
  const cell = ({ wide }: Column): TextStyle[] => [styles.cell, wide ? styles.wide : styles.narrow];
  return (
    <View style={[styles.table, { borderColor: ink }]}>
      <View style={[styles.row, { backgroundColor: quiet ? colors.light_gray : ink }]}>
        {columns.map(column => (
          <Text key={column.title} style={[CommonStyles.smallBold, cell(column), !quiet && styles.white]}>
            {column.title}
          </Text>
        ))}
      </View>
      {rows.map((row, index) => (
        <View key={index} style={[styles.row, styles.ruled, { borderColor: ink }]}>
          {columns.map((column, place) => (
            <Text
              key={column.title}
              style={[CommonStyles[column.highlighted ? 'highlighted' : 'regular'], cell(column)]}
            >
              {row[place]}
            </Text>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  table: { borderWidth: 1, borderRadius: 8, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 36 },
  ruled: { borderTopWidth: 1 },
  cell: { padding: 8 },
  wide: { flex: 2 },
  narrow: { flex: 1, textAlign: 'center' },
  white: { color: colors.white },
});
