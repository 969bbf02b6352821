import { send } from '#/core/api/send';
import { messageOf, reasonOf, toast } from '#/core/api/tell';
import { copyToSend } from '#/core/files/documents';
import type { FileRecord } from '#/core/files/fileRecord';
import { untilCancelled } from '#/core/store/whileLoading';
import type { HeldItem } from './progress';

/** What each item sends; nothing after "Cancel". */
async function uploadsOf(items: HeldItem[], cancelled: AbortSignal) {
  const uploads = [];
  // In turn: two stored files of one name would be fetched into the same place.
  for (const { id, checklistImage } of items) {
    const held = checklistImage[0];
    const checklistimage = held && (await copyToSend(held));
    if (cancelled.aborted) return;
    if (checklistimage) uploads.push({ projectchecklistId: String(id), held, checklistimage });
  }
  return uploads;
}

/**
 * Sends the file of each item, all at once, and says whether all are done. One that the server has already goes out
 * again; when it can't be fetched, it counts as done.
 */
export async function uploadItemPhotos(project_id: string, items: HeldItem[], onAccepted: (file: FileRecord) => void) {
  const uploads = await untilCancelled(cancelled => uploadsOf(items, cancelled));
  if (!uploads) {
    toast('The checklist is saved, but its photos are not.');
    return false;
  }

  const problems: unknown[] = [];
  await Promise.all(
    uploads.map(async ({ projectchecklistId, held, checklistimage }) => {
      const outcome = await send(
        'assignTaskUploadImages',
        { project_id, projectchecklistId },
        { files: { checklistimage }, background: true, okWhen: 'anyCase' },
      );
      if (outcome.kind === 'ok') return onAccepted(held);
      const reason = reasonOf(outcome, { failed: messageOf(outcome) ?? 'Unknown error' });
      toast(problems.length ? `Something went wrong during upload: ${reason}` : `Failed to upload images: ${reason}`);
      problems.push(outcome);
    }),
  );
  return problems.length === 0;
}
