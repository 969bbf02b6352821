/*
 * Shows the conversation of one ticket, lets a user with the write right answer in the footer, and
 * offers staff a way to close the ticket. The thread is fetched by ticket id, grouped by date for
 * display and fetched again after an accepted reply. Closing runs in steps: the header button
 * calls askToClose, a yes there opens CloseTicketSheet, and the sheet's onClosed leaves the
 * screen. The composer reports an unsent file through fileWaits, which askToClose looks at first.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { isOne } from '#/core/api/flags';
import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { messageOf, tell } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { confirm } from '#/core/dialogs';
import { openFileOnWeb, viewFile } from '#/core/files/documents';
import type { FileRecord } from '#/core/files/fileRecord';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { useRights } from '#/core/session/useRights';
import { useUser } from '#/core/store/useStore';
import { asText } from '#/core/values/conversions';
import { MessageComposer } from '#/domain/messages/MessageComposer';
import { MessageThread } from '#/domain/messages/MessageThread';
import { Screen } from '#/ui/page/Screen';
import { Loaded } from '#/ui/page/states';
import { useHeader } from '#/ui/page/useHeader';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { agreesToLeave } from '#/ui/unsaved/LeaveGuard';
import { useClose } from '#/ui/unsaved/useUnsavedWork';
import { CloseTicketSheet } from './CloseTicketSheet';
import { groupCommentsByDate, type TicketComment } from './groupCommentsByDate';
import { mayClose } from './tickets';

/**
 * The file name decides, whatever its case: "Bill.PDF" goes to openFileOnWeb, while "roof.jpg" and
 * a name without an ending go to viewFile.
 */
const openAttachment = (file: FileRecord) => (/\.pdf$/i.test(file.name) ? openFileOnWeb(file) : viewFile(file));

/** What the customer and the staff write to each other about a ticket, and where the staff close it. */
export function HelpDeskComment({ route }: ScreenProps<'HelpDeskComment'>) {
  const { ticketId, project_id, subject, directClose, permissions } = route.params;
  const { canWrite } = useRights(permissions);
  const ids = { ticket_id: String(ticketId), project_id: asText(project_id) };
  // A refusal counts as an empty thread, so a reply may come without result; the optional chaining
  // below relies on that.
  const thread = useServerRecord<{ result?: { comments?: TicketComment[] } }>(
    'ticketHistory',
    { ticket_id: ids.ticket_id },
    { refusalMeans: 'empty', isList: true },
  );
  const [closing, setClosing] = useState(false);
  const [fileWaits, setFileWaits] = useState(false);
  const close = useClose();

  // Returns whether the server took the reply, so that the composer learns the outcome. The reload
  // is not awaited: the result does not depend on the thread being fetched again.
  async function reply(comment: string, file: FileRecord | undefined) {
    const fields = { ticket_id: ids.ticket_id, proj_id: ids.project_id, comment };
    const outcome = await send('replayTicket', fields, { files: { file } });
    const accepted = tell(outcome, { ok: null, refused: messageOf(outcome) });
    if (accepted) void thread.reload();
    return accepted;
  }

  async function askToClose() {
    // A closed ticket ends the screen, and with it a file that was never sent.
    if (fileWaits && !(await agreesToLeave())) return;
    // The answer itself becomes the sheet's visibility, so a no leaves it hidden.
    setClosing(await confirm({ title: 'Alert!', text: 'Close the Ticket?' }));
  }

  // mayClose reads status and closeTicketFlag from the route params, that is, as they were when
  // the thread was opened. An empty subject is passed as undefined, not as an empty title.
  useHeader({
    title: subject || undefined,
    right: mayClose(useUser(), route.params) && (
      <Pressable accessibilityRole="button" onPress={() => void askToClose()} style={styles.close}>
        <Text style={[CommonStyles.titleBold, styles.closeText]}>{t('close')}</Text>
      </Pressable>
    ),
  });

  return (
    <Screen
      scroll={false}
      footer={
        canWrite && (
          <MessageComposer sheetTitle={t('chooseFileFrom')} asksPermission onSend={reply} onFileWaits={setFileWaits} />
        )
      }
    >
      <Loaded from={thread}>
        {({ result }) => <MessageThread days={groupCommentsByDate(listOf(result?.comments))} onOpen={openAttachment} />}
      </Loaded>
      <CloseTicketSheet
        {...ids}
        byPin={!isOne(directClose)}
        visible={closing}
        onHide={() => setClosing(false)}
        onClosed={() => close()}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  close: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 12 },
  closeText: { color: colors.white },
});
