import { useState } from 'react';
import type { Id } from '#/core/values/Id';
import { toggled } from '#/core/values/toggled';

/** The ids of the cards that the user has ticked, in the order of ticking. */
export function useTicks() {
  const [ids, setIds] = useState<string[]>([]);
  const has = (id: Id) => ids.includes(String(id));
  const toggle = (id: Id) => setIds(toggled(ids, String(id)));
  return { ids, has, toggle };
}
