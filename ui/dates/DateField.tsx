import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { parseDay, today } from '#/core/values/dates';
import { Button } from '#/ui/controls/Button';
import { PickField, type PickProps } from '#/ui/form/PickField';
import { CustomBottomSheet } from '#/ui/overlays/CustomBottomSheet';
import { Calendar } from './Calendar';

type Limits = {
  /** The first and the last day that can be chosen, DD-MM-YYYY. */
  min?: string;
  max?: string;
};

type Given = Limits & {
  /** DD-MM-YYYY. A field shows another form of the server's as it came. */
  value: string | null | undefined;
  /** Gets the day as DD-MM-YYYY, or "" when the user takes it back. */
  onChange: (day: string) => void;
  /** Lets the user take the day back. */
  clearable?: boolean;
};

/** A calendar in a sheet. A tap on a day takes it. */
export function DateSheet({
  title,
  open,
  onClose,
  value,
  onChange,
  clearable = false,
  min,
  max,
}: Given & { title: string; open: boolean; onClose: () => void }) {
  const choose = (day: string) => {
    onClose();
    onChange(day);
  };
  return (
    <CustomBottomSheet isVisible={open} toggleModal={onClose} title={title}>
      <Calendar value={value ?? undefined} onChange={choose} min={min} max={max} />
      <View style={styles.buttons}>
        {clearable && Boolean(value) && <Button look="plain" title="Clear" onPress={() => choose('')} />}
        <TodayButton min={min} max={max} onPress={choose} />
      </View>
    </CustomBottomSheet>
  );
}

function TodayButton({ min, max, onPress }: Limits & { onPress: (day: string) => void }) {
  const [day] = useState(today);
  const date = parseDay(day)!;
  const allowed = !(min && date < parseDay(min)!) && !(max && date > parseDay(max)!);
  return allowed && <Button look="plain" title="Today" onPress={() => onPress(day)} />;
}

/** A field for a day. */
export const DateField = memo(function DateField({
  value,
  onChange,
  clearable,
  min,
  max,
  ...field
}: PickProps & Given) {
  return (
    <PickField {...field} shown={value ?? ''} icon="calendar-month-outline">
      {(open, close) => (
        <DateSheet title={field.label} open={open} onClose={close} {...{ value, onChange, clearable, min, max }} />
      )}
    </PickField>
  );
});

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', paddingHorizontal: 8, paddingBottom: 8 },
});
