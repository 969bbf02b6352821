import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { t } from '#/core/i18n/translate';
import { twoDigits } from '#/core/values/dates';
import { Button } from '#/ui/controls/Button';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

type Props = {
  onPress: () => unknown;
  /** In seconds. */
  wait?: number;
  question?: string;
};

/** Offers another code once the first has had its time to arrive. */
export function Resend({ onPress, wait = 60, question = t('disntReceiveActivationCode') }: Props) {
  const left = useCountdown(wait);
  return (
    <View style={styles.line}>
      <Text style={[CommonStyles.title, styles.text]}>{question}</Text>
      {left > 0 ? (
        <Text style={[CommonStyles.titleBold, styles.time]}>{`${Math.floor(left / 60)}:${twoDigits(left % 60)}`}</Text>
      ) : (
        <Button title={t('resend')} look="plain" onPress={onPress} style={styles.button} />
      )}
    </View>
  );
}

// Counts by the clock: timers stand still while the user looks for the message in another app.
function useCountdown(seconds: number) {
  const [left, setLeft] = useState(seconds);
  useEffect(() => {
    const end = Date.now() + seconds * 1000;
    const timer = setInterval(() => {
      const now = Math.max(0, Math.ceil((end - Date.now()) / 1000));
      setLeft(now);
      if (now === 0) clearInterval(timer);
    }, 1000);
    return () => clearInterval(timer);
  }, [seconds]);
  return left;
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 8,
    minHeight: 48,
  },
  text: { color: colors.textGray },
  time: { minWidth: 40 },
  button: { paddingHorizontal: 8 },
});
