import { renderHook } from '@testing-library/react-native';
import type { MapFrame } from './types';
import { useViewChange, usualView } from './useViewChange';

test('a view that arrives while the map is being made is shown once the map is there', () => {
  const moves: MapFrame[] = [];
  const { rerender } = renderHook(
    ({ view, hasMap }: { view: MapFrame; hasMap: boolean }) =>
      useViewChange(view, to => hasMap && moves.push(to), hasMap),
    { initialProps: { view: usualView, hasMap: false } },
  );
  const view = { latitude: 23, longitude: 72.5 };
  for (const hasMap of [false, true, true]) rerender({ view, hasMap });
  expect(moves).toEqual([view]);
});
