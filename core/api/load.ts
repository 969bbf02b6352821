import { untilCancelled, whenCancelled } from '#/core/store/whileLoading';
import type { Operation } from './endpoints';
import { isOutdated } from './outdated';
import { type Answer, type Outcome, type Problem, send, type SendOptions } from './send';
import type { Fields } from './signing';
import { reasonOf, SOMETHING_WENT_WRONG } from './tell';

class LoadError extends Error {
  constructor(readonly problem: Problem) {
    super(reasonOf(problem) ?? SOMETHING_WENT_WRONG);
  }
}

/** The reply of a call; what went wrong is thrown, as the query hooks expect. */
export function replyOf<Reply>(outcome: Outcome<Reply>) {
  if (outcome.kind === 'ok') return outcome.reply;
  throw new LoadError(outcome);
}

/** How the answers of an operation are to be read. */
export type Reading = Pick<SendOptions, 'okWhen'> & {
  /** 'empty' where a refusal is the server's way to say that there is nothing yet; a 'problem' when not given. */
  refusalMeans?: 'problem' | 'empty';
};

/** Loads in the background, without the overlay. */
export const load = <Reply = Answer>(operation: Operation, fields: Fields, okWhen?: SendOptions['okWhen']) =>
  send<Reply>(operation, fields, { okWhen, background: true });

// Nothing is lost when a load is given up, and the user may only want to read on.
const PATIENCE = 3_000;

/** Loads under the overlay, whose "Cancel" makes the load fail. */
export const loadCovered = <Reply = Answer>(...request: Parameters<typeof load>) =>
  untilCancelled(
    signal => Promise.race([load<Reply>(...request), whenCancelled(signal).then((): Problem => ({ kind: 'failed' }))]),
    PATIENCE,
  );

/**
 * Loads in place of what was asked for at the `tick` `held`, if anything was. When a save has made that old, the load
 * runs under the overlay: a form opened from it meanwhile would save the old values back.
 */
export const loadOver = <Reply = Answer>(held: number | undefined, ...request: Parameters<typeof load>) =>
  isOutdated(held) ? loadCovered<Reply>(...request) : load<Reply>(...request);
