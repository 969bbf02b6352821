import { useSyncExternalStore } from 'react';

export type Position = { latitude: number; longitude: number; accuracy: number };

// Where the device was when someone last asked: every map that is open shows it.
let last: Position | undefined;
const listeners = new Set<() => void>();

export function keepPosition(position: Position) {
  last = position;
  for (const listener of listeners) listener();
  return position;
}

export function useLastPosition() {
  return useSyncExternalStore(
    listener => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    () => last,
  );
}
