import { useSyncExternalStore } from 'react';

/** A value outside of the components, which redraw when what they use of it changes. */
export function sharedValue<Value>(first: Value) {
  let value = first;
  const watchers = new Set<() => void>();
  const watch = (watcher: () => void) => {
    watchers.add(watcher);
    return () => void watchers.delete(watcher);
  };
  return {
    set(next: Value) {
      value = next;
      for (const watcher of watchers) watcher();
    },
    get: () => value,
    useValue: () => useSyncExternalStore(watch, () => value),
  };
}
