import { StyleSheet, View } from 'react-native';
import { t } from '#/core/i18n/translate';
import { Button } from '#/ui/controls/Button';
import { DateField } from '#/ui/dates/DateField';
import { CustomBottomSheet } from '#/ui/overlays/CustomBottomSheet';
import type { LogFilters } from './log';

type Props = {
  open: boolean;
  onClose: () => void;
  range: LogFilters;
  onChange: (changes: Partial<LogFilters>) => void;
  onApply: () => void;
};

/** The sheet for a range of the user's own. It stays open, so that the range can be corrected while the list shows. */
export function CustomRange({ open, onClose, range: { start_date, end_date }, onChange, onApply }: Props) {
  return (
    <CustomBottomSheet isVisible={open} toggleModal={onClose} title="Custom Range">
      <View style={styles.fields}>
        <DateField label={t('fromDate')} value={start_date} onChange={day => onChange({ start_date: day })} />
        <DateField label={t('toDate')} value={end_date} onChange={day => onChange({ end_date: day })} />
        <Button title={t('apply')} disabled={!start_date || !end_date} onPress={onApply} />
      </View>
    </CustomBottomSheet>
  );
}

const styles = StyleSheet.create({ fields: { gap: 16, padding: 16 } });
