import { act, screen } from '@testing-library/react-native';
import { untilCancelled, whileLoading } from '#/core/store/whileLoading';
import { renderWithStore } from '#/testing/renderWithStore';
import { Loader } from './Loader';

jest.useFakeTimers();

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const lasting = (ms: number) => () => new Promise<void>(done => setTimeout(done, ms));
const offersCancel = () => screen.queryByText('Cancel') !== null;

test('"Cancel" waits longer for a save, whose calls count as one, than for a load', async () => {
  renderWithStore(<Loader />);
  await act(async () => {
    void whileLoading(async () => {
      await untilCancelled(lasting(10_000));
      await untilCancelled(lasting(10_000));
      await untilCancelled(lasting(10_000), 3_000);
    });
  });
  const seen: boolean[] = [];
  for (const wait of [14_000, 2_000, 10_000]) {
    await pass(wait);
    seen.push(offersCancel());
  }
  expect(seen).toEqual([false, true, true]);
  await pass(10_000);

  await act(async () => void untilCancelled(lasting(10_000), 3_000));
  await pass(2_000);
  expect(offersCancel()).toBe(false);
  await pass(2_000);
  expect(offersCancel()).toBe(true);
  await pass(10_000);
});

function opacity() {
  const [shade] = screen.getByLabelText('Loading').findAll(({ props }) => props.jestAnimatedStyle);
  return shade!.props.jestAnimatedStyle.value.opacity;
}

test('an overlay that follows another at once begins as dark as that one ended; a later one begins clear', async () => {
  renderWithStore(<Loader />);
  const begun: unknown[] = [];
  for (const rest of [1_000, 50, 1_000]) {
    await pass(rest);
    await act(async () => void whileLoading(lasting(1_000)));
    begun.push(opacity());
    await pass(1_000);
  }
  expect(begun).toEqual([0, 1, 0]);
});
