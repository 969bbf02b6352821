import { act, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { AccessibilityInfo, DeviceEventEmitter, Platform } from 'react-native';
import { toast } from '#/core/api/tell';
import { openPiece } from '#/testing/openPiece';
import { Button } from '#/ui/controls/Button';
import { CustomBottomSheet } from './CustomBottomSheet';

jest.useFakeTimers();

function WithSheet() {
  const [open, setOpen] = useState(false);
  return (
    <>
      <Button title="Choose" onPress={() => setOpen(true)} />
      <CustomBottomSheet isVisible={open} toggleModal={() => setOpen(false)} title="Quantity" />
    </>
  );
}

const place = () => screen.getByTestId('toast');
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const keyboard = (event: string) => act(async () => void DeviceEventEmitter.emit(event, { endCoordinates: {} }));

test('a toast takes no taps, and makes way for a sheet and for the keyboard', async () => {
  const app = await openPiece(WithSheet);
  await act(async () => toast('Saved'));
  expect(place()).toHaveProp('pointerEvents', 'none');
  expect(place()).toHaveStyle({ top: undefined });

  await app.press('Choose');
  expect(place()).toHaveStyle({ bottom: undefined });
  await app.press('Close');
  expect(place()).toHaveStyle({ top: undefined });

  await keyboard('keyboardDidShow');
  expect(place()).toHaveStyle({ bottom: undefined });
  await keyboard('keyboardDidHide');
  expect(place()).toHaveStyle({ top: undefined });
});

test('a sheet that opens gives a toast no more time', async () => {
  const app = await openPiece(WithSheet);
  await act(async () => toast('Saved'));
  await pass(3000);
  await app.press('Choose');
  expect(screen.getByText('Saved')).toBeOnTheScreen();
  await pass(1100);
  expect(screen.queryByText('Saved')).toBeNull();
});

test("iOS's screen reader is told a toast once, whichever layer draws it", async () => {
  const app = await openPiece(WithSheet);
  await act(async () => toast('Read by Android itself'));
  const system = jest.replaceProperty(Platform, 'OS', 'ios');
  try {
    await act(async () => toast('Saved'));
    await app.press('Choose');
    const told = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mock.calls;
    expect(told).toEqual([['Saved', { queue: true }]]);
  } finally {
    system.restore();
  }
});
