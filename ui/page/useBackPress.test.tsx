import { act, render } from '@testing-library/react-native';
import { memo } from 'react';
import { pressBack } from '#/platform/backButton';
import { useBackPress } from './useBackPress';

test('Back runs the newest handler, also inside a memoised component', async () => {
  const Sheet = memo(function Sheet({ onClose }: { onClose: () => void }) {
    useBackPress(true, onClose);
    return null;
  });
  const [first, newest] = [jest.fn(), jest.fn()];
  render(<Sheet onClose={first} />).rerender(<Sheet onClose={newest} />);
  await act(async () => void pressBack());
  expect([first.mock.calls.length, newest.mock.calls.length]).toEqual([0, 1]);
});
