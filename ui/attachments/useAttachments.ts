import { useState } from 'react';
import { type FileMap, type FileRecord, fileOnServer, isRemoteUrl } from '#/core/files/fileRecord';

type Stored = string | FileRecord | null | undefined;

/** A slot that the user has touched: its files, and which stored ones were there to be kept or removed. */
type Touched = { files: FileRecord[]; seen: string[]; single: boolean };

const recordsOf = (stored: Stored | Stored[]) =>
  [stored].flat().flatMap(file => (!file ? [] : typeof file === 'string' ? fileOnServer(file) : file));

/** Stored files that arrive after the user's own stand before them, and never take the place of a single one. */
function together(stored: FileRecord[], touched?: Touched) {
  if (!touched) return stored;
  if (touched.single && touched.files.length) return touched.files;
  return [...stored.filter(({ uri }) => !touched.seen.includes(uri)), ...touched.files];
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
 * The files stay while their field is folded away.
 */
export function useAttachments<Name extends string>(stored: Record<Name, Stored | Stored[]>) {
  const [touched, setTouched] = useState<Partial<Record<Name, Touched>>>({});
  const [sent, setSent] = useState<string[]>([]);
  const names = Object.keys(stored) as Name[];

  const list = (name: Name) => together(recordsOf(stored[name]), touched[name]);
  const fresh = (name: Name) => list(name).filter(({ uri }) => !isRemoteUrl(uri) && !sent.includes(uri));

  return {
    /** What `AddImage` needs to show a slot of so many places. */
    slot: (name: Name, maxFiles = 1) => ({
      maxFiles,
      files: list(name),
      onFileSelect: (files: FileRecord[]) => {
        const seen = recordsOf(stored[name]).map(({ uri }) => uri);
        setTouched(known => ({ ...known, [name]: { files, seen, single: maxFiles === 1 } }));
      },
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
    hasFresh: names.some(name => fresh(name).length > 0),
    /** Marks files as sent, for those that go out one by one and for a form that stays open: the next try sends the rest. */
    markSent: (...files: FileRecord[]) => setSent(known => [...known, ...files.map(({ uri }) => uri)]),
    /** Forgets what the user did, for a form that starts anew. */
    reset: () => setTouched({}),
  };
}
