import { useState } from 'react';
import { openPiece } from '#/testing/openPiece';
import { HeaderButton } from './HeaderButton';
import { useHeader } from './useHeader';

function Counter() {
  const [count, setCount] = useState(0);
  useHeader({
    title: `Count ${count}`,
    right: count < 2 && <HeaderButton icon="plus" label="More" onPress={() => setCount(count + 1)} />,
  });
  return null;
}

test("a screen in the side menu has its own title and buttons, which follow the screen's state", async () => {
  const app = await openPiece(Counter, { at: { main: 'AboutUs' } });
  await app.press('More');
  await app.press('More');
  await app.sees('Count 2');
  expect(app.offers('More')).toBe(false);
});
