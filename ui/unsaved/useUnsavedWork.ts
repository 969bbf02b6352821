import { use } from 'react';
import { useHolding } from './holders';
import { GuardContext, mayLeave } from './LeaveGuard';

/**
 * The way to close the screen without the question, once its work is stored: back, or as it is told,
 * such as `close(() => replace('ThankYou'))`.
 */
export function useClose() {
  const guard = use(GuardContext);
  return (leave?: () => void) => guard?.close(leave);
}

/**
 * Makes the screen ask before it closes over work that is stored nowhere yet, and gives `useClose`'s way out.
 * `useAttachments` does so for its files by itself.
 */
export function useUnsavedWork(unsaved: boolean) {
  useHolding(use(GuardContext)?.holders, unsaved);
  return useClose();
}

/** For a screen that also ends its content in another way, such as a change of tab: asks when that holds such work. */
export function useMayLeave() {
  const guard = use(GuardContext);
  return () => mayLeave(guard?.holders);
}
