import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { choiceOf } from '#/ui/choices/choices';
import { ChoiceSheet } from '#/ui/choices/ChoiceSheet';
import { Icon } from '#/ui/controls/Icon';
import { DateSheet } from '#/ui/dates/DateField';
import { MonthYearSheet } from '#/ui/dates/MonthYearSheet';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { periodText, type Selection, statuses, types, withType } from './selection';

type Props = { selection: Selection; onChange: (selection: Selection) => void };

/** Status, type and period of the chart, each with its sheet. */
export function SelectionChips({ selection, onChange }: Props) {
  const { status, type, day } = selection;
  const [open, setOpen] = useState<'status' | 'type' | 'period'>();
  const [now, setNow] = useState(() => new Date()); // where the month and the year start, whatever was chosen before
  const close = () => setOpen(undefined);
  const period = periodText(selection);

  function openPeriod() {
    setNow(new Date());
    setOpen('period');
  }

  function choose(chosen: Selection) {
    close();
    onChange(chosen);
  }

  return (
    <View style={styles.row}>
      <ArrowChip label="Status" text={choiceOf(statuses, status)!.text} onPress={() => setOpen('status')} />
      <ArrowChip label="Generation Type" text={choiceOf(types, type)!.text} onPress={() => setOpen('type')} />
      {period ? <ArrowChip label="Period" text={period} onPress={openPeriod} /> : null}

      <ChoiceSheet
        title="Status"
        open={open === 'status'}
        onClose={close}
        choices={statuses}
        value={status}
        onChoose={({ id }) => choose({ ...selection, status: id })}
      />
      <ChoiceSheet
        title="Generation Type"
        open={open === 'type'}
        onClose={close}
        choices={types}
        value={type}
        onChoose={({ id }) => choose(withType(selection, id))}
      />
      <DateSheet
        title="Date"
        open={open === 'period' && type === 'D'}
        onClose={close}
        value={day}
        onChange={picked => onChange({ ...selection, day: picked })}
      />
      <MonthYearSheet
        yearOnly={type === 'Y'}
        open={open === 'period' && type !== 'D'}
        onClose={close}
        date={now}
        onSelect={monthOrYear => onChange({ ...selection, monthOrYear })}
      />
    </View>
  );
}

const ArrowChip = ({ label, text, onPress }: { label: string; text: string; onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    aria-valuetext={text}
    onPress={onPress}
    style={({ pressed }) => [styles.target, pressed && styles.pressed]}
  >
    <View style={styles.chip}>
      <Text style={[CommonStyles.small, styles.text]}>{text}</Text>
      <Icon name="chevron-down" size={18} color={colors.gray} />
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  target: { minHeight: 44, justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingVertical: 7,
    paddingLeft: 10,
    paddingRight: 4,
    borderWidth: 1,
    borderColor: colors.grey,
    borderRadius: 8,
    backgroundColor: colors.white,
  },
  text: { color: colors.textGray },
});
