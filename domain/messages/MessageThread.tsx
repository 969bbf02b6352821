/*
 * Renders messages in sections by day, in the order in which the caller gives them, and keeps no
 * state. For each message the author is compared with the signed-in user, and the result sets the
 * bubble's side, its colours and whether the author's name is shown. An attachment's address
 * becomes a file record through `listedFile`, and a tap hands that record to `onOpen`, which is
 * passed down through the bubble.
 */
import { Pressable, SectionList, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { viewFile } from '#/core/files/documents';
import type { FileRecord } from '#/core/files/fileRecord';
import { useUser } from '#/core/store/useStore';
import type { Id } from '#/core/values/Id';
import { listedFile } from '#/domain/documents/listedFile';
import { sameId } from '#/ui/choices/choices';
import { Icon } from '#/ui/controls/Icon';
import { Notice } from '#/ui/page/states';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { CustomImageComponent } from '#/ui/viewers/CustomImageComponent';

/**
 * Each use has to bear a missing text: a date or file address is tested first, while the others go
 * into a `Text`, which shows nothing for null or undefined.
 */
type Said = string | null | undefined;

export type Message = { authorId: Id | null | undefined; author: Said; text: Said; fileUrl: Said; time: Said };

/**
 * `SectionList` looks for a section's items under the name `data`, so this field can't be renamed.
 */
export type MessageDay = { date: Said; data: Message[] };

/**
 * The result is ignored, so a handler may return a promise or nothing.
 */
type Open = (file: FileRecord) => unknown;

type Props = {
  days: MessageDay[];
  /**
   * Without it, an empty conversation stays blank.
   */
  emptyText?: string;
  /** What a tap on an attachment does, where it doesn't open like any stored file. */
  onOpen?: Open;
};

/** A conversation by days, the user's own messages at the right. It scrolls by itself. */
export function MessageThread({ days, emptyText, onOpen = viewFile }: Props) {
  const userId = useUser()?.cus_id;
  // Messages carry neither `key` nor `id`, so the list keys them by position. "handled" lets a tap
  // on an attachment open it while the keyboard is up, instead of merely closing the keyboard.
  return (
    <SectionList
      sections={days}
      renderSectionHeader={({ section: { date } }) =>
        date ? <Text style={[CommonStyles.small, styles.day]}>{date}</Text> : null
      }
      renderItem={({ item }) => <Bubble message={item} own={sameId(item.authorId, userId)} onOpen={onOpen} />}
      ListEmptyComponent={emptyText ? <Notice icon="forum-outline" text={emptyText} /> : undefined}
      stickySectionHeadersEnabled={false}
      keyboardShouldPersistTaps="handled"
      initialNumToRender={30}
      contentContainerStyle={styles.content}
    />
  );
}

function Bubble({
  message: { author, text, fileUrl, time },
  own,
  onOpen,
}: {
  message: Message;
  own: boolean;
  onOpen: Open;
}) {
  return (
    <View style={[styles.bubble, own ? styles.own : styles.other]}>
      {!own && <Text style={CommonStyles.smallBold}>{author}</Text>}
      {fileUrl ? <Attachment url={fileUrl} onOpen={onOpen} /> : null}
      <Text style={CommonStyles.regular}>{text}</Text>
      <Text style={[CommonStyles.extraSmall, styles.time]}>{time}</Text>
    </View>
  );
}

function Attachment({ url, onOpen }: { url: string; onOpen: Open }) {
  // At a window width of 400 the thumbnail is 112 square; the hook renders it anew when the window
  // changes size.
  const side = useWindowDimensions().width * 0.28;
  const file = listedFile(url);
  // The test for a thumbnail ignores case but is narrower than the one in `listedFile`: "roof.JPG"
  // shows its picture, "plan.gif" the icon.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Open ${file.name}`}
      onPress={() => onOpen(file)}
      style={styles.attachment}
    >
      {/\.(jpe?g|png)$/i.test(file.name) ? (
        <CustomImageComponent source={file} fit="cover" style={{ width: side, height: side, borderRadius: 8 }} />
      ) : (
        <Icon name="file-pdf-box" size={64} color={colors.errorText} />
      )}
    </Pressable>
  );
}

/**
 * `flexGrow` lets the content fill the list when there is little in it. Each bubble has one square
 * corner, at the top on its speaker's side.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: 16, paddingBottom: 16 },
  day: {
    alignSelf: 'center',
    marginTop: 16,
    paddingHorizontal: 12,
    paddingVertical: 3,
    borderRadius: 12,
    overflow: 'hidden',
    color: colors.white,
    backgroundColor: colors.primary,
  },
  bubble: { maxWidth: '80%', gap: 2, marginTop: 8, paddingHorizontal: 12, paddingVertical: 8, borderRadius: 14 },
  own: { alignSelf: 'flex-end', borderTopRightRadius: 0, backgroundColor: colors.messageSend },
  other: {
    alignSelf: 'flex-start',
    borderTopLeftRadius: 0,
    borderWidth: 1,
    borderColor: colors.grey,
    backgroundColor: colors.messageReceived,
  },
  attachment: { alignSelf: 'flex-start', marginVertical: 2 },
  time: { alignSelf: 'flex-end', color: colors.textGray },
});
