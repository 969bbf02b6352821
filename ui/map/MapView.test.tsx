import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { finger } from '#/testing/finger';
import { type MapHandle, MapView, type Place } from './MapView';

const roof: Place[] = [
  { latitude: 22.771, longitude: 71.89 },
  { latitude: 22.771, longitude: 71.8902 },
  { latitude: 22.7712, longitude: 71.8902 },
];

test('a tap goes to the marker or polygon under it, and otherwise to the map', async () => {
  const [onMap, onRoof, onDrop] = [jest.fn(), jest.fn(), jest.fn()];
  render(
    <MapView
      onPress={onMap}
      polygons={[{ id: 'roof', points: roof, onPress: onRoof }]}
      markers={[{ id: 'corner', at: roof[0]!, draggable: true, onDragEnd: onDrop }]}
    />,
  );
  // The phone's map reports a press of a polygon to both.
  fireEvent(screen.getByTestId('map'), 'press', { nativeEvent: { action: 'polygon-press', coordinate: roof[0] } });
  await finger.tap('roof');
  expect([onRoof.mock.calls.length, onMap.mock.calls.length]).toEqual([1, 0]);
  await finger.tapMap(roof[1]!);
  expect(onMap).toHaveBeenCalledWith(roof[1]);
  await finger.drag('corner', roof[2]!);
  expect(onDrop).toHaveBeenCalledWith(roof[2]);
});

test('the map goes where it is told, and to the device when the user asks', async () => {
  const map = createRef<MapHandle>();
  const settled = jest.fn();
  const draw = (latitude: number) => (
    <MapView ref={map} view={{ latitude, longitude: 71.8, zoom: 20 }} onRegionChange={settled} />
  );
  render(draw(22.5));
  screen.rerender(draw(22.5));
  expect(settled).toHaveBeenCalledTimes(1); // the same view again is no movement
  screen.rerender(draw(22.6));
  expect(settled).toHaveBeenLastCalledWith(expect.objectContaining({ latitude: 22.6, longitude: 71.8 }), false);

  await act(async () => void fireEvent.press(screen.getByRole('button', { name: 'My location' })));
  expect(settled).toHaveBeenLastCalledWith(
    expect.objectContaining({ latitude: 22.786266, longitude: 71.8847836 }),
    false,
  );
  expect((await map.current!.projection()).zoom).toBe(20); // it stays as close as it was

  act(() => map.current!.fitTo(roof, 50));
  const { pixelAt } = await map.current!.projection();
  for (const { x, y } of roof.map(pixelAt)) {
    expect(Math.min(x, 412 - x, y, 700 - y)).toBeGreaterThanOrEqual(49.9);
  }
});
