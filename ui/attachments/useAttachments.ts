import { useState } from 'react';
import { type FileMap, type FileRecord, isStored, type NamedFile, recordOf } from '#/core/files/fileRecord';
import { useEntries } from '#/ui/unsaved/entries';
import { useUnsavedWork } from '#/ui/unsaved/useUnsavedWork';

type Stored = NamedFile | null | undefined;

/** A slot that the user has touched: what it held then, which of that was stored, and the stored files taken out. */
type Touched = { files: FileRecord[]; seen: string[]; gone: string[]; single: boolean };

const untouched: Touched = { files: [], seen: [], gone: [], single: false };

/** A file that the server has accepted, and what its slot had stored before. */
type Sent = { slot: string; uri: string; before: string[] };

const recordsOf = (stored: Stored | Stored[]) => [stored].flat().flatMap(file => (file ? recordOf(file) : []));
const urisOf = (files: FileRecord[]) => files.map(({ uri }) => uri);

/** Stored files stand before the user's own, and never take the place of a single one. */
function together(stored: FileRecord[], { files, seen, gone, single }: Touched, sent: Sent[]) {
  const shown = (file: FileRecord) => {
    const before = sent.find(({ uri }) => uri === file.uri)?.before;
    if (!before) return [file];
    const hasComeBack = stored.some(other => isStored(other) && !before.includes(other.uri));
    return hasComeBack && !before.includes(file.uri) ? [] : [{ ...file, sent: true }];
  };
  const own = files.filter(({ uri }) => !seen.includes(uri)).flatMap(shown);
  if (single && own.length) return own;
  const kept = stored
    .filter(({ uri }) => !gone.includes(uri) && !urisOf(own).includes(uri))
    .map(file => files.find(({ uri }) => uri === file.uri) ?? file); // with what the user wrote beside it
  return [...kept.flatMap(shown), ...own];
}

/**
 * The files of a form, by slot. It is given what is stored of each slot (addresses on the server, or records), which
 * may arrive later than the user's picks; slots are best named as the upload names them:
 *
 *   const files = useAttachments({ attached_pan: documents?.pan, site_photos: documents?.photos });
 *   <AddImage name="PAN Card" cameraEnabled {...files.slot('attached_pan')} />
 *   <AddImage name="Photos" cameraEnabled galleryEnabled {...files.slot('site_photos', 5)} />
 *   await send('projectDocs', fields, { files: files.toSend() });
 *
 * The files stay while their field is folded away or hidden. The screen asks before it closes over new ones: after
 * the save leave by `useClose`, or call `markSent`. `asks: false` is for a screen that says itself when they are safe.
 */
export function useAttachments<Name extends string>(stored: Record<Name, Stored | Stored[]>, { asks = true } = {}) {
  const [touched, setTouched] = useState<Partial<Record<Name, Touched>>>({});
  const [sent, setSent] = useState<Sent[]>([]);
  const names = Object.keys(stored) as Name[];

  const list = (name: Name) =>
    together(
      recordsOf(stored[name]),
      touched[name] ?? untouched,
      sent.filter(({ slot }) => slot === name),
    );
  const fresh = (name: Name) => list(name).filter(file => !isStored(file));
  const change = (name: Name, how: (slot: Touched) => Touched) =>
    setTouched(known => ({ ...known, [name]: how(known[name] ?? untouched) }));

  const hasFresh = names.some(name => fresh(name).length > 0);
  useUnsavedWork(asks && hasFresh);
  useEntries(hasFresh);

  function select(name: Name, files: FileRecord[], single: boolean) {
    const seen = urisOf(recordsOf(stored[name]));
    // A stored file that was only replaced is there again when its successor is removed.
    const shown = single && files.length ? [] : urisOf(list(name));
    const out = shown.filter(uri => seen.includes(uri) && !urisOf(files).includes(uri));
    change(name, ({ gone }) => ({ files, seen, gone: [...gone, ...out], single }));
  }

  function markSent(...files: FileRecord[]) {
    const marks = names.flatMap(slot =>
      files.map(({ uri }) => ({ slot, uri, before: urisOf(recordsOf(stored[slot])) })),
    );
    setSent(known => [...known, ...marks]);
  }

  return {
    /** What `AddImage` needs to show a slot of so many places. */
    slot: (name: Name, maxFiles = 1) => ({
      maxFiles,
      files: list(name),
      onFileSelect: (files: FileRecord[]) => select(name, files, maxFiles === 1),
    }),
    /** The files that a slot holds now. */
    list,
    /** Those of them that the server doesn't have yet. */
    fresh,
    /** The stored files that the user has removed or replaced. */
    removed: (name: Name) => recordsOf(stored[name]).filter(({ uri }) => !list(name).some(file => file.uri === uri)),
    /** The upload's files: the new ones of these slots, or of all, in the order in which they were named. */
    toSend: (...slots: Name[]): FileMap =>
      Object.fromEntries((slots.length ? slots : names).map(name => [name, fresh(name)])),
    /** Whether any slot holds a file that the server doesn't have yet. */
    hasFresh,
    /** Marks accepted files: they aren't sent again, and make way when a reload brings the server's copies. */
    markSent,
    /** Shows a stored file again whose deletion the server has not accepted. */
    putBack: (name: Name, file: FileRecord) =>
      change(name, slot => ({ ...slot, gone: slot.gone.filter(uri => uri !== file.uri) })),
    /** Forgets what the user did, for a form that starts anew. */
    reset: () => setTouched({}),
  };
}
