import { useState } from 'react';

/** A part of a reply, or while there is none the one before it. */
export function useLastKnown<Value>(value: Value | null | undefined | '') {
  const [known, setKnown] = useState<Value>();
  if (value && value !== known) setKnown(value);
  return value || known;
}
