import { useCallback, useLayoutEffect, useRef } from 'react';

/**
 * A function that never changes and does what the newest `act` does, so that nothing redraws for it. For events only.
 * Shared hooks take it in place of `useEffectEvent`, which keeps its first handler in a component wrapped in `memo`.
 */
export function useStable<Given extends unknown[], Result>(act: (...given: Given) => Result) {
  const newest = useRef(act);
  useLayoutEffect(() => {
    newest.current = act;
  });
  return useCallback((...given: Given) => newest.current(...given), []);
}
