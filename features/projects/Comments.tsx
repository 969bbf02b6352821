/*
 * Loads a project's messages grouped by day, reshapes them for the shared message thread and, for
 * a user with write rights, offers a composer for a text with a file. The server's answer runs
 * through dayOf into MessageThread. An accepted message is not added locally; the chat is loaded
 * again instead, so the thread shows what the server holds.
 */
import { listOf, type ServerList } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import type { FileRecord } from '#/core/files/fileRecord';
import type { ScreenProps } from '#/core/navigation/screens';
import { useRights } from '#/core/session/useRights';
import type { Id } from '#/core/values/Id';
import { MessageComposer } from '#/domain/messages/MessageComposer';
import { type MessageDay, MessageThread } from '#/domain/messages/MessageThread';
import { Screen } from '#/ui/page/Screen';
import { Loaded } from '#/ui/page/states';

type ProjectChatMessage = { form_user: Id; comment_by: string; message: string; file_url: string | null; time: string };
type ProjectChatDay = { date: string; comments: ServerList<ProjectChatMessage> };

const dayOf = ({ date, comments }: ProjectChatDay): MessageDay => ({
  date,
  data: listOf(comments).map(({ form_user, comment_by, message, file_url, time }) => ({
    authorId: form_user,
    author: comment_by,
    text: message,
    fileUrl: file_url,
    time,
  })),
});

/** What the customer and the staff write to each other about a project. */
export function Comments({ route }: ScreenProps<'Comments'>) {
  const proj_id = String(route.params.projectId);
  const { canWrite } = useRights(route.params.permissions);
  // A refusal counts as an empty chat, and result may be missing, which is why it goes through
  // listOf before its days are mapped.
  const chat = useServerRecord<{ result?: ProjectChatDay[] }>(
    'ShowSendMessages',
    { proj_id },
    { refusalMeans: 'empty', isList: true },
  );

  async function sendMessage(message: string, file: FileRecord | undefined) {
    const accepted = tell(await send('SendMessage', { proj_id, message }, { files: { file } }), { ok: null });
    // The reload is not awaited, so the composer learns at once whether its message was accepted.
    // After a failure the thread is left as it was.
    if (accepted) void chat.reload();
    return accepted;
  }

  return (
    <Screen scroll={false} footer={canWrite && <MessageComposer sheetTitle="Take Files From" onSend={sendMessage} />}>
      <Loaded from={chat}>
        {({ result }) => <MessageThread days={listOf(result).map(dayOf)} emptyText="No data found" />}
      </Loaded>
    </Screen>
  );
}
