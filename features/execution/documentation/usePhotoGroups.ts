import { listOf, type ServerList } from '#/core/api/listOf';
import { useOnReply } from '#/core/api/useOnReply';
import type { ChangeableRecord } from '#/core/api/useServerRecord';
import { type FileRecord, isStored } from '#/core/files/fileRecord';
import { useAttachments } from '#/ui/attachments/useAttachments';
import { useUnsavedWork } from '#/ui/unsaved/useUnsavedWork';
import { placeOf, unqueue, useQueuedFiles } from './photoQueue';

const groups = ['inverters', 'modules', 'others'] as const;
export type Group = (typeof groups)[number];

export type StoredPhotos = { ExecutionDocList?: { [Name in Group]?: ServerList<{ imageurl?: string }> } | null };
type Loaded = Pick<ChangeableRecord<StoredPhotos>, 'reply' | 'received' | 'reload'>;

/** The files of an installation in their groups: those on the server, those in the queue, and those only picked. */
export function usePhotoGroups(projectId: string, loaded: Loaded) {
  const { reply, received } = loaded;
  const stored = (group: Group) => listOf(reply?.ExecutionDocList?.[group]).map(({ imageurl }) => imageurl);
  const files = useAttachments(
    { inverters: stored('inverters'), modules: stored('modules'), others: stored('others') },
    { asks: false },
  );
  const queued = useQueuedFiles(projectId);
  // What had gone up when the reply was asked for is among the server's files.
  const { asked = 0, at = 0 } = received ?? {};
  const ofQueue = (group: Group) =>
    queued.filter(({ row, sentAt }) => row.mediaType === group && (!sentAt || sentAt > asked));
  // What went up between the two may be among them as well, and would stand there twice: the next reply tells.
  useOnReply(loaded, () => {
    if (queued.some(({ sentAt = 0 }) => sentAt > asked && sentAt < at)) void loaded.reload();
  });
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
    /** The files of a group that are not in the queue yet, nor gone up from there since the tab was opened. */
    picked: onlyPicked,
    /** How many files are on their way to the server. */
    goingUp: queued.filter(({ sent, goingUp }) => !sent && goingUp).length,
    /** How many wait for the next save. */
    waiting: queued.filter(({ sent, goingUp }) => !sent && !goingUp).length,
  };
}
