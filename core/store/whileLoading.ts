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

const running = sharedValue<AbortController[]>([]);

/** The same for work that ends when its signal says that the user has pressed the overlay's "Cancel". */
export async function untilCancelled<Result>(work: (signal: AbortSignal) => Promise<Result>) {
  const own = new AbortController();
  if (cancelled) own.abort();
  running.set([...running.get(), own]);
  try {
    return await whileLoading(() => work(own.signal));
  } finally {
    running.set(running.get().filter(other => other !== own));
  }
}

/** What "Cancel" does: it ends all such work, also what begins later under the same overlay. */
export function cancel() {
  cancelled = isLoading();
  for (const work of running.get()) work.abort();
}

export const useCanCancel = () => running.useValue().length > 0;

/** Comes true at "Cancel": to race against work that can't be ended, so that at least the wait for it is. */
export const whenCancelled = (signal: AbortSignal) =>
  new Promise<void>(done => (signal.aborted ? done() : signal.addEventListener('abort', () => done())));
