import { Pressable, StyleSheet, Text, View } from 'react-native';
import { minutesOf, timeOf, twoDigits } from '#/core/values/dates';
import { IconButton } from '#/ui/controls/IconButton';
import { colors } from '#/ui/theme/colors';
import { CommonStyles, fonts } from '#/ui/theme/CommonStyles';

type Props = {
  /** HH:MM, on the clock of 24 hours. */
  value: string;
  onChange: (time: string) => void;
  /** Minutes between the times on offer. */
  step?: number;
};

const DAY = 24 * 60;

/** The time, brought down to the last one on offer. */
export const inSteps = (time: string, step: number) => timeOf(Math.floor(minutesOf(time) / step) * step);

/** A time in two taps: the hour and the minute. The arrows reach the times between. */
export function TimeChooser({ value, onChange, step = 1 }: Props) {
  const minutes = minutesOf(value);
  const hour = Math.floor(minutes / 60);
  const move = (by: number) => onChange(timeOf((minutes + by + DAY) % DAY));
  const offered = Math.max(step, 5);

  return (
    <View style={styles.chooser}>
      <View style={styles.time}>
        <IconButton icon="minus" label="Earlier" color={colors.primary} onPress={() => move(-step)} />
        <Text style={styles.shown} accessibilityLiveRegion="polite">
          {value}
        </Text>
        <IconButton icon="plus" label="Later" color={colors.primary} onPress={() => move(step)} />
      </View>
      <Cells
        title="Hour"
        count={24}
        chosen={hour}
        nameOf={number => `${twoDigits(number)} hours`}
        onChoose={number => onChange(timeOf(number * 60 + (minutes % 60)))}
      />
      <Cells
        title="Minute"
        count={60 / offered}
        every={offered}
        chosen={minutes % 60}
        nameOf={number => `${twoDigits(number)} minutes`}
        onChoose={number => onChange(timeOf(hour * 60 + number))}
      />
    </View>
  );
}

type CellsProps = {
  title: string;
  count: number;
  every?: number;
  chosen: number;
  nameOf: (number: number) => string;
  onChoose: (number: number) => void;
};

function Cells({ title, count, every = 1, chosen, nameOf, onChoose }: CellsProps) {
  return (
    <View>
      <Text style={[CommonStyles.regular, styles.title]}>{title}</Text>
      <View style={styles.cells}>
        {Array.from({ length: count }, (_, index) => index * every).map(number => (
          <Pressable
            key={number}
            accessibilityRole="button"
            accessibilityLabel={nameOf(number)}
            aria-selected={number === chosen}
            onPress={() => onChoose(number)}
            style={({ pressed }) => [styles.cell, pressed && styles.pressed, number === chosen && styles.chosen]}
          >
            <Text maxFontSizeMultiplier={1.3} style={[CommonStyles.extraLarge, number === chosen && styles.chosenText]}>
              {twoDigits(number)}
            </Text>
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  chooser: { gap: 4 },
  time: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 20, paddingTop: 8 },
  shown: { minWidth: 96, textAlign: 'center', fontFamily: fonts.bold, fontSize: 34, color: colors.black },
  title: { color: colors.textGray, paddingVertical: 4 },
  cells: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '16.66%', height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  pressed: { backgroundColor: colors.light_gray },
  chosen: { backgroundColor: colors.primary },
  chosenText: { color: colors.white },
});
