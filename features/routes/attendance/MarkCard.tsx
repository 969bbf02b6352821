import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { readClock } from '#/core/values/dates';
import { Button } from '#/ui/controls/Button';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

type Props = {
  /** The button's title; without one there is no button. */
  offers: string | undefined;
  onMark: () => Promise<void>;
};

/** The card below the list: the device's clock, and the button that checks in or out. */
export function MarkCard({ offers, onMark }: Props) {
  const { bottom } = useSafeAreaInsets();
  const [clock, setClock] = useState(readClock);
  useEffect(() => {
    const timer = setInterval(() => setClock(readClock()), 1000);
    return () => clearInterval(timer);
  }, []);

  return (
    <View style={[styles.card, { paddingBottom: bottom + 16 }]}>
      <Text style={[CommonStyles.extraLargeBold, styles.title]}>Mark Your Attendance</Text>
      <View style={styles.clock}>
        <Text style={[CommonStyles.title, styles.figure, styles.day]}>{clock.day}</Text>
        <View style={styles.bar} />
        <Text style={[CommonStyles.title, styles.figure]}>{clock.time}</Text>
      </View>
      <View style={styles.action}>{offers && <Button title={offers} look="quiet" onPress={onMark} />}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16, gap: 12, borderTopLeftRadius: 15, borderTopRightRadius: 15, backgroundColor: colors.primary },
  title: { color: colors.white, textAlign: 'center' },
  clock: { flexDirection: 'row', gap: 16 },
  figure: { flex: 1, color: colors.white, fontVariant: ['tabular-nums'] },
  day: { textAlign: 'right' },
  bar: { width: 1, backgroundColor: colors.white },
  action: { minHeight: 48 }, // the list doesn't jump when the button comes and goes
});
