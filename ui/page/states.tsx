import { type ReactNode, use, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import type { ServerRecord } from '#/core/api/useServerRecord';
import { confirm } from '#/core/dialogs';
import { Button } from '#/ui/controls/Button';
import { Icon, type IconName } from '#/ui/controls/Icon';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { EntriesContext } from '#/ui/unsaved/entries';
import { noHolders } from '#/ui/unsaved/holders';

/** A message in the middle of a screen or a list that has nothing to show. */
export function Notice({ icon, text, children }: { icon: IconName; text?: string; children?: ReactNode }) {
  return (
    <View style={styles.middle}>
      <Icon name={icon} size={72} color={colors.upDownImgColor} />
      {text ? <Text style={[CommonStyles.title, styles.text]}>{text}</Text> : null}
      {children}
    </View>
  );
}

/** What an empty list shows. */
export function NoDataComponent({ text = 'No Result found' }: { text?: string }) {
  return <Notice icon="cloud-search-outline" text={text} />;
}

/** Stands in place of what could not be loaded. */
export function TryAgain({ problem, onPress }: { problem: string; onPress: () => unknown }) {
  return (
    <Notice icon="cloud-alert-outline" text={problem}>
      <Button title="Try again" look="quiet" onPress={onPress} />
    </Notice>
  );
}

/** A line above or below what is on show, to say that it may not be all. */
export function TryAgainBar({ problem, onPress }: { problem: string; onPress: () => unknown }) {
  return (
    <View style={styles.bar} aria-live="polite">
      <Icon name="cloud-alert-outline" size={22} color={colors.textGray} />
      <Text style={[CommonStyles.regular, styles.barText]}>{problem}</Text>
      <Button title="Try again" look="plain" onPress={onPress} />
    </View>
  );
}

/** Stands in place of what is on its way. */
export function Waiting() {
  return (
    <View style={styles.middle}>
      <ActivityIndicator size="large" color={colors.primary} accessibilityLabel="Loading" />
    </View>
  );
}

const agreesToStartAgain = () =>
  confirm({
    title: 'Load again?',
    text: 'If something is saved already, it will replace what you have entered here.',
    no: 'Keep my entries',
    yes: 'Load again',
    danger: true,
  });

type LoadedProps<Reply> = { from: ServerRecord<Reply>; children: (reply: Reply) => ReactNode };

/**
 * Shows a record once it is there; until then that it is coming, or why it isn't, with a way to ask again.
 * What it draws stays through a reload, under a notice when that fails.
 */
export function Loaded<Reply>({ from, children }: LoadedProps<Reply>) {
  const { reply, loading, problem, refusals, reload } = from;
  const [entries] = useState(noHolders);
  const outerEntries = use(EntriesContext);
  if (reply === undefined) return problem && !loading ? <TryAgain problem={problem} onPress={reload} /> : <Waiting />;

  async function tryAgain() {
    if (!entries.get().length || (await agreesToStartAgain())) await reload();
  }

  const notice = problem ?? refusals[0];
  return (
    <>
      {notice ? <TryAgainBar problem={notice} onPress={tryAgain} /> : null}
      {/* A form that began empty starts again when a stored record turns up: it would save its blanks over it. */}
      <EntriesContext key={refusals.length} value={refusals.length ? entries : outerEntries}>
        {children(reply)}
      </EntriesContext>
    </>
  );
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 14, padding: 32, minHeight: 240 },
  text: { textAlign: 'center', color: colors.textGray },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingLeft: 16, backgroundColor: colors.light_skin },
  barText: { flex: 1, paddingVertical: 8 },
});
