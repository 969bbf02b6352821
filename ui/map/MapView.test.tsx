import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type ReactElement, useLayoutEffect, useState } from 'react';
import { Platform, View } from 'react-native';
import { drawn } from '#/testing/drawnOnMap';
import { finger } from '#/testing/finger';
import { redrawn } from '#/testing/standIns/maps';
import { type MapHandle, MapView, type Place } from './MapView';

const roof: Place[] = [
  { latitude: 22.771, longitude: 71.89 },
  { latitude: 22.771, longitude: 71.8902 },
  { latitude: 22.7712, longitude: 71.8902 },
];

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('a tap goes to the marker or polygon under it, and otherwise to the map', async () => {
  const [onMap, onRoof, onDrop] = [jest.fn(), jest.fn(), jest.fn()];
  render(
    <MapView
      onPress={onMap}
      polygons={[{ id: 'roof', points: roof, onPress: onRoof }]}
      markers={[{ id: 'corner', at: roof[0]!, draggable: true, onDragEnd: onDrop }]}
    />,
  );
  // Android reports a press of a polygon to both.
  fireEvent(screen.getByTestId('map'), 'press', { nativeEvent: { action: 'polygon-press', coordinate: roof[0] } });
  // On iOS it rises from the polygon to the map, as a plain press without a place.
  const press = {
    nativeEvent: { action: 'press', coordinate: { latitude: 0, longitude: 0 } },
    stopPropagation: jest.fn(),
  };
  fireEvent(screen.getByTestId('roof'), 'press', press);
  if (!press.stopPropagation.mock.calls.length) fireEvent(screen.getByTestId('map'), 'press', press);
  expect([onRoof.mock.calls.length, onMap.mock.calls.length]).toEqual([1, 0]);
  await finger.tapMap(roof[1]!);
  expect(onMap).toHaveBeenCalledWith(roof[1]);
  await finger.drag('corner', roof[2]!);
  expect(onDrop).toHaveBeenCalledWith(roof[2]);
});

test('a marker under the finger is moved by the map alone, until it is dropped', async () => {
  function Corner() {
    const [at, setAt] = useState(roof[0]!);
    return (
      <MapView
        markers={[{ id: 'corner', at, draggable: true, onDrag: setAt, onDragEnd: setAt }]}
        lines={[{ points: [at, roof[1]!], color: 'red', width: 2 }]}
      />
    );
  }
  render(<Corner />);
  const places = () => [
    screen.getByTestId('corner').props.coordinate,
    screen.UNSAFE_getByType('Polyline' as never).props.coordinates[0],
  ];
  const finds = (event: string, coordinate: Place) =>
    fireEvent(screen.getByTestId('corner'), event, { nativeEvent: { coordinate } });
  for (const [from, to] of [
    [roof[0]!, roof[2]!],
    [roof[2]!, roof[1]!],
  ] as const) {
    finds('dragStart', from);
    finds('drag', to);
    expect(places()).toEqual([from, to]);
    finds('dragEnd', to);
    expect(places()).toEqual([to, to]);
  }
});

test('a polygon is drawn from three points on', () => {
  render(<MapView polygons={[0, 1, 2, 3].map(many => ({ id: `of ${many}`, points: roof.slice(0, many) }))} />);
  expect(drawn(/^of /)).toEqual(['of 3']);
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

test('a move that waited for the map is not made again at a return to it', () => {
  const map = createRef<MapHandle>();
  const moved = jest.fn();
  function Early() {
    useLayoutEffect(() => map.current!.fitTo(roof), []);
    return <MapView ref={map} onRegionChangeStart={moved} />;
  }
  render(<Early />);
  expect(moved).toHaveBeenCalledTimes(1);
  fireEvent(screen.getByTestId('map'), 'mapReady');
  expect(moved).toHaveBeenCalledTimes(1);
});

test.each([
  ['ios', false],
  ['android', true],
] as const)('on %s, a polygon with other points is the same view: %s', (system, isKept) => {
  jest.replaceProperty(Platform, 'OS', system);
  const draw = (points: Place[], fill: string) => (
    <MapView polygons={['roof', 'edge'].map(id => ({ id, points, fill }))} />
  );
  const views = () => ['roof', 'edge'].map(id => screen.getByTestId(id));
  render(draw(roof, 'red'));
  const first = views();
  const kept = () => views().map((view, index) => view === first[index]);
  screen.rerender(draw(roof, 'blue'));
  expect(kept()).toEqual([true, true]);
  screen.rerender(draw([...roof].reverse(), 'blue'));
  expect(kept()).toEqual([isKept, isKept]);
});

test("a marker's content is one view, of which Android takes a new picture when it has changed", () => {
  jest.useFakeTimers();
  const draw = (icon: ReactElement) => (
    <MapView
      markers={[
        { id: 'corner', at: roof[0]!, icon },
        { id: 'pin', at: roof[1]! },
      ]}
    />
  );
  render(draw(<View />));
  expect(screen.getByTestId('corner').children).toMatchObject([{ props: { collapsable: false } }]);
  expect(screen.getByTestId('pin').children).toHaveLength(0); // or it would show nothing in place of the pin
  act(() => jest.advanceTimersByTime(400));
  redrawn.mockClear();
  screen.rerender(draw(<View style={{ width: 44 }} />));
  act(() => jest.advanceTimersByTime(400));
  expect(redrawn.mock.calls).toEqual([['corner']]);
});
