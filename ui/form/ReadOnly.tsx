import { createContext, type ReactNode, use } from 'react';

const Locked = createContext(false);

/** Greys and locks every field inside it. The nearest one counts, so `when={false}` frees a single field again. */
export function ReadOnly({ when = true, children }: { when?: boolean; children: ReactNode }) {
  return <Locked value={when}>{children}</Locked>;
}

/** Whether a field stands in a form that is only shown. */
export const useReadOnly = () => use(Locked);
