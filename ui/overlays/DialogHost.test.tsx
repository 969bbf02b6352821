import { act, screen } from '@testing-library/react-native';
import { Keyboard, View } from 'react-native';
import { alertUser, confirm } from '#/core/dialogs';
import { openApp } from '#/testing/openApp';
import { BehindDialogs } from './DialogHost';

test('a question takes the place of the keyboard, and of all that lies behind it', async () => {
  const app = await openApp({ at: { main: 'Home' } });
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  let answer: Promise<boolean>;
  await act(async () => void (answer = confirm({ title: 'Leave?', yes: 'Leave', no: 'Stay' })));
  expect(dismiss).toHaveBeenCalled();
  expect(screen.queryByRole('tab', { name: 'Home' })).toBeNull();
  // Only a phone shows what happens otherwise: the screens are taken out of the window and put back.
  expect(screen.UNSAFE_getByType(BehindDialogs).findByType(View).props.collapsable).toBe(false);
  await app.press('Leave');
  expect(await answer!).toBe(true);
  expect(screen.getByRole('tab', { name: 'Home' })).toBeTruthy();
});

test('a dialog that a test leaves open is gone with its app', async () => {
  void alertUser('Left open');
  const app = await openApp({ at: 'OnBoarding' });
  expect(app.offers('Left open')).toBe(false);
});
