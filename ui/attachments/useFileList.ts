import { useEffect, useRef, useState } from 'react';
import type { FileRecord } from '#/core/files/fileRecord';

export type FileListProps = {
  /** With one place a new file replaces the one held. */
  maxFiles?: number;
  /** What the field holds, when its form keeps the files (see `useAttachments`). */
  files?: FileRecord[];
  /** For a field that keeps its files itself: what is stored already, taken once when it arrives. */
  initialFiles?: FileRecord[];
  /**
   * Gets the whole list after every change, and whether it holds any.
   * A field that keeps its files itself starts with none.
   */
  onFileSelect?: (files: FileRecord[], hasFiles: boolean) => void;
};

const none: FileRecord[] = [];

/** The files of a field, which keeps them itself unless its form does, and the way to change them. */
export function useFileList({ files, initialFiles = none, maxFiles = 1, onFileSelect }: FileListProps) {
  const [own, setOwn] = useState(none);
  const shown = files ?? own;

  function change(next: FileRecord[]) {
    if (!files) setOwn(next);
    onFileSelect?.(next, next.length > 0);
  }

  const newest = useRef({ shown, change });
  useEffect(() => {
    newest.current = { shown, change };
  });

  const keepsThem = files === undefined;
  useEffect(() => {
    if (keepsThem) newest.current.change(none);
  }, [keepsThem]);

  const taken = useRef(false);
  useEffect(() => {
    if (!keepsThem || taken.current || !initialFiles.length) return;
    taken.current = true;
    // They may arrive after the user's own files, which stay: alone in a single place, behind them in several.
    const picked = newest.current.shown;
    if (maxFiles > 1 || !picked.length) newest.current.change([...initialFiles, ...picked]);
  }, [keepsThem, initialFiles, maxFiles]);

  return [shown, change] as const;
}
