import { listOf, type ServerList } from '#/core/api/listOf';
import type { ChangeableRecord } from '#/core/api/useServerRecord';
import { type FileRecord, isStored } from '#/core/files/fileRecord';
import { useAttachments } from '#/ui/attachments/useAttachments';
import { useUnsavedWork } from '#/ui/unsaved/useUnsavedWork';
import { placeOf, unqueue, useQueuedFiles } from './photoQueue';

const groups = ['inverters', 'modules', 'others'] as const;
export type Group = (typeof groups)[number];

export type StoredPhotos = { ExecutionDocList?: { [Name in Group]?: ServerList<{ imageurl?: string }> } | null };
type Loaded = Pick<ChangeableRecord<StoredPhotos>, 'reply' | 'received'>;

/** The files of an installation in their groups: those on the server, those in the queue, and those only picked. */
export function usePhotoGroups(projectId: string, { reply, received }: Loaded) {
  const stored = (group: Group) => listOf(reply?.ExecutionDocList?.[group]).map(({ imageurl }) => imageurl);
  const files = useAttachments(
    { inverters: stored('inverters'), modules: stored('modules'), others: stored('others') },
    { asks: false },
  );
  const queued = useQueuedFiles(projectId);
  // What went up before the reply came is among the server's files.
  const ofQueue = (group: Group) =>
    queued.filter(({ row, sentAt }) => row.mediaType === group && (!sentAt || sentAt > (received?.at ?? 0)));
  const inQueue = (file: FileRecord) => queued.find(({ uri }) => uri === placeOf(file));
  const onlyPicked = (group: Group) => files.fresh(group).filter(file => !inQueue(file));
  useUnsavedWork(groups.flatMap(onlyPicked).length > 0);

  function slot(group: Group) {
    const { maxFiles, files: held, onFileSelect } = files.slot(group, 5);
    // A file of the queue is shown in place of its pick, and one of an earlier visit has none.
    const asPicked = (file: FileRecord) => (inQueue(file) ? held.filter(pick => placeOf(pick) === file.uri) : [file]);
    return {
      maxFiles,
      files: [...held.filter(isStored), ...ofQueue(group), ...onlyPicked(group)],
      onFileSelect: (shown: FileRecord[]) => onFileSelect(shown.flatMap(asPicked)),
      onRemoveFile(file: FileRecord) {
        const waiting = inQueue(file);
        if (waiting) void unqueue(waiting);
      },
    };
  }

  return {
    /** What `AddImage` needs to show a group. */
    slot,
    /** The files that were added to a group since the tab was opened. */
    picked: files.fresh,
    /** How many files wait in the queue. */
    waiting: queued.filter(({ sent }) => !sent).length,
  };
}
