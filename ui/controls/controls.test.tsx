import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { View } from 'react-native';
import { openPiece } from '#/testing/openPiece';
import { placeBeside } from '#/ui/overlays/placeBeside';
import { textOn } from '#/ui/theme/textOn';
import { RowMenu } from './RowMenu';
import { Slider } from './Slider';
import { TwoWaySwitch } from './TwoWaySwitch';

test("a row's menu is there only while it is open, and closes for an entry or a tap beside it", async () => {
  const edit = jest.fn();
  const app = await openPiece(() => <RowMenu of="Roof" items={[false, { text: 'Edit', onPress: edit }]} />);
  expect(app.offers('Edit')).toBe(false);
  await app.press('Menu of Roof');
  await app.tapOutside();
  expect(app.offers('Edit')).toBe(false);
  await app.fromMenu('Roof', 'Edit');
  expect(edit).toHaveBeenCalledTimes(1);
  expect(app.offers('Edit')).toBe(false);
});

test("a menu goes by its button's place on the whole display", async () => {
  jest.mocked(View.prototype.measure).mockImplementation(measured => measured(5, 7, 40, 44, 340, 100));
  const app = await openPiece(() => <RowMenu of="Roof" items={[{ text: 'Edit', onPress: () => {} }]} />);
  await app.press('Menu of Roof');
  const menu = screen.UNSAFE_getByProps({ accessibilityRole: 'menu' });
  fireEvent(menu.parent!, 'layout', { nativeEvent: { layout: { width: 412, height: 915 } } });
  fireEvent(menu, 'layout', { nativeEvent: { layout: { width: 200, height: 48 } } });
  expect(menu.props.style).toContainEqual({ left: 180, top: 144 });
});

test.each([
  ['under its button', 340, 100, 200, { left: 180, top: 140 }],
  ['above one near the bottom', 340, 700, 200, { left: 180, top: 500 }],
  ['inside the left edge', 20, 100, 200, { left: 8, top: 140 }],
  ['over its button when neither side has room', 340, 400, 600, { left: 180, top: 200 }],
])('a menu opens %s', (_where, x, y, height, place) => {
  const room = { x: 8, y: 30, width: 396, height: 770 };
  expect(placeBeside({ x, y, width: 40, height: 40 }, { width: 200, height }, room)).toEqual(place);
});

test.each([
  ['#ffc0cb', '#000000'],
  ['#ffa500', '#000000'],
  ['#fff', '#000000'],
  ['#ff0000', '#FFFFFF'],
  ['green', '#FFFFFF'],
])('text on %s is %s', (background, ink) => expect(textOn(background)).toBe(ink));

test('a slider shows what its owner makes of a release', async () => {
  function Capacity() {
    const [value, setValue] = useState(NaN);
    return <Slider label="Capacity" value={value} min={1} max={12} onRelease={at => setValue(Math.min(at, 10))} />;
  }
  const app = await openPiece(Capacity);
  await app.sees('0.00');
  await app.slide('Capacity', 5.256);
  await app.sees('5.26');
  await app.slide('Capacity', 11);
  await app.sees('10.00');
});

test('a two-way switch reports only the side that is not chosen', async () => {
  const onChange = jest.fn();
  const app = await openPiece(() => (
    <TwoWaySwitch
      label="Unit"
      sides={[
        { id: 0, text: 'kW' },
        { id: 1, text: 'kVA' },
      ]}
      value="0"
      onChange={onChange}
    />
  ));
  expect(screen.getByRole('radio', { name: 'kW' })).toBeChecked();
  await app.press('kW');
  await app.press('kVA');
  expect(onChange.mock.calls).toEqual([[1]]);
});
