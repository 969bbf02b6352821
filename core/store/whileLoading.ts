import { sharedValue } from '#/platform/sharedValue';
import { expectSecondTap } from './secondTap';
import { setLoading, store } from './store';

let lastEnd = 0;
let cancelled = false; // holds until the overlay has gone, so that the rest of a save doesn't go out

const isLoading = () => store.getState().loading.isLoading;

/** The milliseconds since work under the loading overlay last ended. */
export const sinceLoading = () => Date.now() - lastEnd;

/** Keeps the loading overlay up for the whole of some work, such as several calls in a row. */
export async function whileLoading<Result>(work: () => Promise<Result>) {
  if (!isLoading()) expectSecondTap();
  store.dispatch(setLoading(true));
  try {
    return await work();
  } finally {
    lastEnd = Date.now();
    store.dispatch(setLoading(false));
    if (!isLoading()) cancelled = false;
  }
}

const running = sharedValue<{ controller: AbortController; patience: number }[]>([]);

/**
 * The same for work that ends when its signal says that the user has pressed the overlay's "Cancel", which is offered
 * after `patience` milliseconds.
 */
export async function untilCancelled<Result>(work: (signal: AbortSignal) => Promise<Result>, patience = 15_000) {
  const controller = new AbortController();
  const own = { controller, patience };
  if (cancelled) controller.abort();
  running.set([...running.get(), own]);
  try {
    return await whileLoading(() => work(controller.signal));
  } finally {
    running.set(running.get().filter(other => other !== own));
  }
}

/** What "Cancel" does: it ends all such work, also what begins later under the same overlay. */
export function cancel() {
  cancelled = isLoading();
  for (const { controller } of running.get()) controller.abort();
}

/** How long such work may take before "Cancel" is offered: the longest of all that runs; nothing when none does. */
export function usePatience() {
  const all = running.useValue();
  return all.length ? Math.max(...all.map(({ patience }) => patience)) : undefined;
}

/** Comes true at "Cancel": to race against work that can't be ended, so that at least the wait for it is. */
export const whenCancelled = (signal: AbortSignal) =>
  new Promise<void>(done => (signal.aborted ? done() : signal.addEventListener('abort', () => done())));
