/*
 * Shows one entry of the log as a card with its title, body and `created` text, and hands a tap to
 * the parent through `onPress`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Card } from '#/ui/page/Card';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { NotificationLogEntry } from './log';

/** One message; a red dot marks it until the server knows that it was read. */
export function NotificationItem({ entry, onPress }: { entry: NotificationLogEntry; onPress: () => void }) {
  // The dot needs the number 0: an entry whose `is_read` came as the text '0' would show none.
  return (
    <Card onPress={onPress} style={styles.card}>
      <View style={styles.heading}>
        <Text style={[CommonStyles.titleBold, styles.title]}>{entry.title}</Text>
        {entry.is_read === 0 && <View style={styles.dot} accessibilityRole="image" accessibilityLabel="Unread" />}
      </View>
      <Text style={CommonStyles.regular}>{entry.body}</Text>
      <Text style={[CommonStyles.small, styles.created]}>{entry.created}</Text>
    </Card>
  );
}

/**
 * `title` takes the free width, so a long one wraps and the dot keeps its place at the end of the
 * row.
 */
const styles = StyleSheet.create({
  card: { gap: 6 },
  heading: { flexDirection: 'row', gap: 8 },
  title: { flex: 1 },
  dot: { width: 10, height: 10, marginTop: 6, borderRadius: 5, backgroundColor: colors.colorRed },
  created: { alignSelf: 'flex-end', color: colors.textGray },
});
