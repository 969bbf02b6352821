import { sharedValue } from '#/platform/sharedValue';
import { setLoading, store } from './store';

let lastEnd = 0;

/** The milliseconds since work under the loading overlay last ended. */
export const sinceLoading = () => Date.now() - lastEnd;

/** Keeps the loading overlay up for the whole of some work, such as several calls in a row. */
export async function whileLoading<Result>(work: () => Promise<Result>) {
  store.dispatch(setLoading(true));
  try {
    return await work();
  } finally {
    lastEnd = Date.now();
    store.dispatch(setLoading(false));
  }
}

const running = sharedValue<AbortController[]>([]);

/** The same for work that ends when its signal says that the user has pressed the overlay's "Cancel". */
export async function untilCancelled<Result>(work: (signal: AbortSignal) => Promise<Result>) {
  const own = new AbortController();
  running.set([...running.get(), own]);
  try {
    return await whileLoading(() => work(own.signal));
  } finally {
    running.set(running.get().filter(other => other !== own));
  }
}

/** Ends all such work; undefined while there is none. */
export function useCancel() {
  const all = running.useValue();
  return all.length ? () => all.forEach(work => work.abort()) : undefined;
}

/** Comes true at "Cancel": to race against work that can't be ended, so that at least the wait for it is. */
export const whenCancelled = (signal: AbortSignal) =>
  new Promise<void>(done => signal.addEventListener('abort', () => done()));
