import type { FileMap } from '#/core/files/fileRecord';
import { untilCancelled } from '#/core/store/whileLoading';
import type { Operation } from './endpoints';
import { type Outcome, type Problem, send, type SendOptions } from './send';
import type { Fields } from './signing';

type Options<Item> = Pick<SendOptions, 'background'> & {
  /** Asked when an item's turn has come, for one that can be withdrawn meanwhile. */
  isWanted?: (item: Item) => Promise<boolean>;
  /** Hears of each yes before the next item goes out: the place to mark it as sent. */
  onAccepted?: (item: Item) => unknown;
};

type SentEach<Item> = {
  accepted: Item[];
  /** Refused, failed, or not tried after "Cancel". */
  left: Item[];
  /** For `tell`: the first problem, or the last answer when all were accepted. */
  outcome: Outcome<{ msg?: string }>;
};

const waiting = new Set<string>();

/** Uploads items one after another under one overlay. One that isn't accepted holds up no other; "Cancel" ends all. */
export async function sendEach<Item>(
  operation: Operation,
  items: Item[],
  requestOf: (item: Item, index: number) => { fields: Fields; files: FileMap },
  { isWanted, onAccepted, ...how }: Options<Item> = {},
): Promise<SentEach<Item>> {
  const requests = items.map((item, index) => ({ item, ...requestOf(item, index) }));
  const keys = requests.map(({ fields, files }) => JSON.stringify([operation, fields, files]));
  if (keys.some(key => waiting.has(key))) return { accepted: [], left: items, outcome: { kind: 'busy' } };

  async function inTurn(cancelled?: AbortSignal) {
    const sent: SentEach<Item> = { accepted: [], left: [], outcome: { kind: 'ok', reply: {} } };
    for (const { item, fields, files } of requests) {
      if (isWanted && !(await isWanted(item))) continue;
      const outcome = cancelled?.aborted
        ? notTried
        : await send<{ msg?: string }>(operation, fields, { ...how, files });
      if (sent.outcome.kind === 'ok') sent.outcome = outcome;
      sent[outcome.kind === 'ok' ? 'accepted' : 'left'].push(item);
      if (outcome.kind === 'ok') await onAccepted?.(item);
    }
    return sent;
  }

  for (const key of keys) waiting.add(key);
  try {
    return await (how.background ? inTurn() : untilCancelled(inTurn));
  } finally {
    for (const key of keys) waiting.delete(key);
  }
}

const notTried: Problem = { kind: 'failed' };
