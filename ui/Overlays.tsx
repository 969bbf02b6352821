import { useEffect, useId, useSyncExternalStore } from 'react';
import { DialogHost } from './DialogHost';
import { Loader } from './Loader';
import { ToastComponent } from './ToastComponent';

// A modal layer covers everything below it, so the newest layer draws the overlay, the dialogs and the toast.
let layers: string[] = [];
const watchers = new Set<() => void>();

function change(next: string[]) {
  layers = next;
  for (const watcher of watchers) watcher();
}

function watch(watcher: () => void) {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}

/** What lies above every screen. The root frame draws it, and every modal layer. */
export function Overlays({ layer = false }: { layer?: boolean }) {
  const id = useId();
  const top = useSyncExternalStore(watch, () => layers.at(-1));

  useEffect(() => {
    if (!layer) return;
    change([...layers, id]);
    return () => change(layers.filter(other => other !== id));
  }, [layer, id]);

  if (top !== (layer ? id : undefined)) return null;
  return (
    <>
      <Loader />
      <DialogHost />
      <ToastComponent />
    </>
  );
}
