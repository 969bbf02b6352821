import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/ui/controls/Button';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { shortRoad, type StepName, titles, wholeRoad } from './road';

type Props = {
  at: StepName;
  /** A company outside the directory needs neither details nor areas. */
  listed?: boolean;
  /** The steps that hold nothing to go by yet, once that is known. */
  missing?: StepName[];
  children: ReactNode;
};

/** The frame of each step of the company's profile: says where the user is and what is still to come. */
export function Step({ at, listed = true, missing, children }: Props) {
  const road = listed ? wholeRoad : shortRoad;
  const index = road.indexOf(at);
  const place = `Step ${index + 1} of ${road.length}`;
  const ahead = aheadOf(road.slice(index + 1), missing);
  return (
    <View style={styles.page}>
      <View style={styles.head} accessible accessibilityLabel={`${place}. ${ahead}`}>
        <View style={styles.bars}>
          {road.map((name, bar) => (
            <View
              key={name}
              style={[styles.bar, bar <= index ? styles.reached : missing?.includes(name) === false && styles.filled]}
            />
          ))}
        </View>
        <View style={styles.words}>
          <Text style={CommonStyles.smallBold}>{place}</Text>
          <Text style={[CommonStyles.small, styles.ahead]}>{ahead}</Text>
        </View>
      </View>
      {children}
    </View>
  );
}

function aheadOf(steps: StepName[], missing?: StepName[]) {
  const [next] = steps;
  if (!next) return 'The last step';
  if (!missing) return `Next: ${titles[next]}`;
  const left = steps.filter(step => missing.includes(step));
  return left.length ? `Still missing: ${left.map(step => titles[step]).join(', ')}` : 'All steps are filled in';
}

type NextProps = {
  title: string;
  onPress: () => unknown;
  /** What the last check found. The field itself may be out of sight. */
  errors?: Record<string, string | undefined>;
};

/** The button below a step, with what keeps it from going on. */
export function SaveStep({ title, onPress, errors = {} }: NextProps) {
  const error = Object.values(errors).find(Boolean);
  return (
    <>
      {error && <Text style={[CommonStyles.small, styles.error]}>{error}</Text>}
      <Button title={title} onPress={onPress} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.windowBackground },
  head: {
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 10,
    backgroundColor: colors.white,
    borderBottomWidth: 1,
    borderBottomColor: colors.inActiveBackground,
  },
  bars: { flexDirection: 'row', gap: 4 },
  bar: { flex: 1, height: 4, borderRadius: 2, backgroundColor: colors.grey },
  reached: { backgroundColor: colors.primary },
  filled: { backgroundColor: colors.primary, opacity: 0.4 },
  words: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
  ahead: { color: colors.textGray },
  error: { color: colors.errorText, textAlign: 'center' },
});
