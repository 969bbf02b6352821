import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { today, yearFirst } from '#/core/values/dates';
import { Button } from '#/ui/controls/Button';
import { DateField } from '#/ui/dates/DateField';
import { CustomBottomSheet } from '#/ui/overlays/CustomBottomSheet';
import { SideBySide } from '#/ui/page/SideBySide';
import type { CustomRange } from './historyFilters';

type Props = { open: boolean; onClose: () => void; onApply: (range: CustomRange) => void };

const NO_DAYS = { from: '', to: '' };
const slashed = (day: string) => day.replaceAll('-', '/');

/** Asks for the first and the last day of a period. */
export function CustomRangeSheet({ open, onClose, onApply }: Props) {
  const [{ from, to }, setDays] = useState(NO_DAYS);

  function apply() {
    onClose();
    onApply({ start_date: slashed(from), end_date: slashed(to) });
    setDays(NO_DAYS);
  }

  return (
    <CustomBottomSheet isVisible={open} toggleModal={onClose} title="Custom Range">
      <View style={styles.sheet}>
        <SideBySide>
          <DateField
            label="From Date"
            value={slashed(from)}
            max={today()}
            onChange={day => setDays({ from: day, to: yearFirst(to) < yearFirst(day) ? '' : to })}
          />
          <DateField
            label="To Date"
            value={slashed(to)}
            min={from || undefined}
            onChange={day => setDays({ from, to: day })}
          />
        </SideBySide>
        <Button title="Apply" disabled={!from || !to} onPress={apply} />
      </View>
    </CustomBottomSheet>
  );
}

const styles = StyleSheet.create({ sheet: { padding: 16, gap: 24 } });
