import { useId, useLayoutEffect } from 'react';
import { sharedValue } from '#/platform/sharedValue';

/** The pieces inside something that hold work which would end with it. */
export const noHolders = () => sharedValue<string[]>([]);
export type Holders = ReturnType<typeof noHolders>;

/** Counts the calling piece among them while it `holds` any. */
export function useHolding(holders: Holders | undefined, holds: boolean) {
  const id = useId();
  useLayoutEffect(() => {
    if (!holds || !holders) return;
    holders.set([...holders.get(), id]);
    return () => holders.set(holders.get().filter(other => other !== id));
  }, [holders, holds, id]);
}
