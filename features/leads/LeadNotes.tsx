/*
 * Draws the notes kept on a lead as a headed stack of boxes, each with its text and a
 * right-aligned line of date and author.
 */
import { StyleSheet, Text, View } from 'react-native';
import { listOf, type ServerList } from '#/core/api/listOf';
import { t } from '#/core/i18n/translate';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

/**
 * Each field may be missing or null; React Native then draws nothing in its place, so a note
 * without an author ends in a bare By.
 */
export type LeadNote = { notes?: string | null; created_date?: string | null; created_name?: string | null };

/** What has been noted about a lead; nothing when there is none. */
export function LeadNotes({ notes }: { notes: ServerList<LeadNote> }) {
  const rows = listOf(notes);
  // The heading would stand alone over an empty list without this return.
  if (!rows.length) return null;
  return (
    <View style={styles.notes}>
      <Text style={CommonStyles.regularBold}>{t('leadNotes')}</Text>
      {rows.map((note, index) => (
        <View key={index} style={styles.note}>
          <Text style={CommonStyles.regular}>{note.notes}</Text>
          <Text style={[CommonStyles.small, styles.origin]}>
            On {note.created_date} By {note.created_name}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  notes: { gap: 8, paddingTop: 4 },
  note: { gap: 4, padding: 12, borderRadius: 8, backgroundColor: colors.windowBackground },
  origin: { textAlign: 'right', color: colors.textGray },
});
