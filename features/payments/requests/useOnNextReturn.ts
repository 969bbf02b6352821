import { useRef } from 'react';
import { useOnReturn } from '#/core/api/useOnReturn';

/** Gives the way to ask that something is done when the screen comes back the next time, and only then. */
export function useOnNextReturn(act: () => void) {
  const wanted = useRef(false);
  useOnReturn(() => {
    if (wanted.current) act();
    wanted.current = false;
  });
  return () => {
    wanted.current = true;
  };
}
