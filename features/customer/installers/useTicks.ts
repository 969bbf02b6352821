import { useState } from 'react';
import type { Id } from '#/core/values/Id';

/** The ids of the cards that the user has ticked, in the order of ticking. */
export function useTicks() {
  const [ids, setIds] = useState<string[]>([]);
  const has = (id: Id) => ids.includes(String(id));
  const toggle = (id: Id) => setIds(has(id) ? ids.filter(other => other !== String(id)) : [...ids, String(id)]);
  return { ids, has, toggle };
}
