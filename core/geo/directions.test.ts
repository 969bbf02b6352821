import { createBackend } from '#/sandbox';
import { fetchFrom } from '#/testing/inProcess';
import { googleMapApi } from './directions';

const east = (longitude: number) => ({ latitude: 22.786, longitude });

beforeEach(() => {
  globalThis.fetch = fetchFrom(createBackend());
});

test.each([
  [true, [1, 0]],
  [false, [0, 1]],
])('with optimize %s the stops come in the order %j', async (optimize, order) => {
  const stops = [east(71.892), east(71.882)];
  const outcome = await googleMapApi({ origin: east(71.877), destination: east(71.897), stops, optimize });
  if (outcome.kind !== 'ok') throw new Error(outcome.kind);
  expect(outcome.reply.order).toEqual(order);
  expect(outcome.reply.legs.map(({ metres }) => metres > 0)).toEqual([true, true, true]);
  expect(outcome.reply.line.at(-1)!.longitude).toBeCloseTo(71.897, 3);
});

test('no way is a refusal', async () => {
  const destination = { latitude: -40, longitude: -70 };
  expect((await googleMapApi({ origin: east(71.877), destination })).kind).toBe('refused');
});
