/*
 * Lays out one date field and two time fields in a row and passes each its value and change
 * handler. It holds no values and doesn't compare start with end.
 */
import { StyleSheet, View } from 'react-native';
import { DateField } from '#/ui/dates/DateField';
import { TimeField } from '#/ui/dates/TimeField';
import { colors } from '#/ui/theme/colors';

type Picked = { value: string; onChange: (value: string) => void };

/** The day and the hours for which shadows are cast, above the map. */
export function WindowRow({ date, start, end }: { date: Picked & { min?: string }; start: Picked; end: Picked }) {
  return (
    <View style={styles.row}>
      <View style={styles.date}>
        <DateField label="Start Date" {...date} />
      </View>
      <View style={styles.time}>
        <TimeField label="Start Time" step={15} {...start} />
      </View>
      <View style={styles.time}>
        <TimeField label="End Time" step={15} {...end} />
      </View>
    </View>
  );
}

/**
 * The date takes 1.25 of 3.25 shares, about 38% of the free width, and each time about 31%.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 4,
    paddingHorizontal: 4,
    paddingTop: 4,
    paddingBottom: 10,
    backgroundColor: colors.white,
  },
  date: { flex: 1.25 },
  time: { flex: 1 },
});
