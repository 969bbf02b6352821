import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

type Props = {
  label: string;
  value: ReactNode;
  /** Stands for a value that isn't there, in place of a dash. */
  empty?: string;
  /** Gives the label the greater share of the row. */
  wide?: boolean;
  /** Gives label and value the same share. */
  even?: boolean;
};

/** A fact with its name. */
export function DetailRow({ label, value, empty = '-', wide = false, even = false }: Props) {
  const shown = value === undefined || value === null || value === '' ? empty : value;
  return (
    <View style={styles.detail}>
      <Text style={[CommonStyles.regular, styles.name, wide && styles.wide, even && styles.even]}>{label}</Text>
      {typeof shown === 'string' || typeof shown === 'number' ? (
        <Text style={[CommonStyles.regular, styles.value]}>{shown}</Text>
      ) : (
        <View style={styles.value}>{shown}</View>
      )}
    </View>
  );
}

/** Facts close below each other. */
export const DetailRows = ({ rows, even }: { rows: [label: string, value: ReactNode][]; even?: boolean }) => (
  <View>
    {rows.map(([label, value]) => (
      <DetailRow key={label} label={label} value={value} even={even} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  detail: { flexDirection: 'row', gap: 12, paddingVertical: 3 },
  name: { flex: 2, color: colors.textGray },
  wide: { flex: 4 },
  even: { flex: 3 },
  value: { flex: 3 },
});
