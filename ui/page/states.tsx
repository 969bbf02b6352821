import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import type { ServerRecord } from '#/core/api/useServerRecord';
import { Button } from '#/ui/controls/Button';
import { Icon, type IconName } from '#/ui/controls/Icon';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

/** A message in the middle of a screen or a list that has nothing to show. */
export function Notice({ icon, text, children }: { icon: IconName; text: string; children?: ReactNode }) {
  return (
    <View style={styles.middle}>
      <Icon name={icon} size={72} color={colors.upDownImgColor} />
      <Text style={[CommonStyles.title, styles.text]}>{text}</Text>
      {children}
    </View>
  );
}

/** What an empty list shows. */
export function NoDataComponent({ text = 'No Result found' }: { text?: string }) {
  return <Notice icon="cloud-search-outline" text={text} />;
}

export function TryAgain({ problem, onPress }: { problem: string; onPress: () => unknown }) {
  return (
    <Notice icon="cloud-alert-outline" text={problem}>
      <Button title="Try again" look="quiet" onPress={onPress} />
    </Notice>
  );
}

export function Waiting() {
  return (
    <View style={styles.middle}>
      <ActivityIndicator size="large" color={colors.primary} accessibilityLabel="Loading" />
    </View>
  );
}

/** Shows a record once it is there; until then that it is coming, or why it isn't, with a way to ask again. */
export function Loaded<Reply>({
  from,
  children,
}: {
  from: ServerRecord<Reply>;
  children: (reply: Reply) => ReactNode;
}) {
  if (from.reply !== undefined) return children(from.reply);
  if (from.problem && !from.loading) return <TryAgain problem={from.problem} onPress={from.reload} />;
  return <Waiting />;
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 14, padding: 32, minHeight: 240 },
  text: { textAlign: 'center', color: colors.textGray },
});
