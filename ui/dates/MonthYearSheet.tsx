import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { t } from '#/core/i18n/translate';
import { monthNames } from '#/core/values/dates';
import { Button } from '#/ui/controls/Button';
import { CustomBottomSheet } from '#/ui/overlays/CustomBottomSheet';
import { ScrolledChoice } from './ScrolledChoice';

type Props = {
  open: boolean;
  onClose: () => void;
  /** Marked when the sheet opens. */
  date: Date;
  /** Gets the first day of the month, or of the year when only that is asked for. */
  onSelect: (date: Date) => void;
  /** Hears of every tap before "Select". */
  onMark?: (date: Date) => void;
  yearOnly?: boolean;
};

const years = Array.from({ length: 21 }, (_, index) => 2016 + index);
const LOWEST = 330; // points that leave three rows of the columns in view

/** Asks for a year, or for a month of one. */
export function MonthYearSheet({ open, onClose, yearOnly = false, onSelect, ...body }: Props) {
  const { height } = useWindowDimensions();
  return (
    <CustomBottomSheet
      isVisible={open}
      toggleModal={onClose}
      title={t(yearOnly ? 'selectYear' : 'selectMonthYear')}
      height={Math.max(height * 0.4, LOWEST)}
    >
      <Columns
        {...body}
        yearOnly={yearOnly}
        onSelect={date => {
          onClose();
          onSelect(date);
        }}
      />
    </CustomBottomSheet>
  );
}

function Columns({ date, onSelect, onMark, yearOnly }: Pick<Props, 'date' | 'onSelect' | 'onMark' | 'yearOnly'>) {
  const [marked, setMarked] = useState(() => new Date(date.getFullYear(), yearOnly ? 0 : date.getMonth(), 1));

  function mark(year: number, month: number) {
    const next = new Date(year, month, 1);
    setMarked(next);
    onMark?.(next);
  }

  const year = marked.getFullYear();
  const month = marked.getMonth();
  return (
    <View style={styles.body}>
      <View style={styles.columns}>
        {!yearOnly && (
          <ScrolledChoice
            values={monthNames}
            marked={monthNames[month]!}
            onMark={name => mark(year, monthNames.indexOf(name))}
          />
        )}
        <ScrolledChoice values={years} marked={year} onMark={chosen => mark(chosen, month)} />
      </View>
      <Button title={t('select')} onPress={() => onSelect(marked)} />
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, paddingHorizontal: 20, paddingVertical: 12, gap: 12 },
  columns: { flex: 1, flexDirection: 'row' },
});
