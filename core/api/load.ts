import type { Fields } from './client';
import type { Operation } from './endpoints';
import { type Answer, type Problem, send, type SendOptions } from './send';
import { reasonOf, SOMETHING_WENT_WRONG } from './tell';

class LoadError extends Error {
  constructor(readonly problem: Problem) {
    super(reasonOf(problem) ?? SOMETHING_WENT_WRONG);
  }
}

/** Loads in the background and throws what went wrong, as the query hooks expect. */
export async function load<Reply = Answer>(operation: Operation, fields: Fields, okWhen?: SendOptions['okWhen']) {
  const outcome = await send<Reply>(operation, fields, { okWhen, background: true });
  if (outcome.kind === 'ok') return outcome.reply;
  throw new LoadError(outcome);
}
