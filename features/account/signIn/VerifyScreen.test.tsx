import { act, screen, waitFor } from '@testing-library/react-native';
import { navigationRef } from '#/core/navigation/navigation';
import { store } from '#/core/store/store';
import { openApp } from '#/testing/openApp';
import type { CodeData } from '../codes';

jest.useFakeTimers();

const openCode = (SCREEN_DATA: CodeData) =>
  openApp({ as: 'customer', at: { stack: ['DrawerContainer', ['VerifyScreen', { SCREEN_DATA }]] } });

const deletion: CodeData = { ScreenName: 'CustomerProfile', reasonToDelete: 3 };

test.each([
  [{ type: 'error', msg: 'You have an open payment.' }, 'You have an open payment.'],
  ['fail', 'Something went wrong'],
] as const)('an account that the server keeps (%j) stays signed in', async (behaviour, text) => {
  const app = await openCode(deletion);
  app.answer('deleteAccount', behaviour);
  await app.type('Digit 1 of 6', '123456');
  await app.press('Verify Now');
  await app.sees(text);
  expect(store.getState().user.user).toMatchObject({ cus_id: 101 });
  expect(app.screens().at(-1)).toBe('VerifyScreen');
});

test('a deleted account leaves a guest at the main screen', async () => {
  const app = await openCode(deletion);
  await app.type('Digit 1 of 6', '123456');
  await app.press('Verify Now');
  expect(app.backend.sent('deleteAccount')).toEqual([{ delete_comment: '3', is_delete: '1', delete_otp: '123456' }]);
  await waitFor(() => expect(app.screens()).toEqual(['DrawerContainer']));
  expect(store.getState().user.isLoggedIn).toBe(false);
});

test('a code for a new password leads on to it', async () => {
  const app = await openCode({ ScreenName: 'ForgotPassScreen', email: 'meera@home.example' });
  await app.type('Digit 1 of 6', '123456');
  await app.press('Verify Now');
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'ResetPasswordScreen',
    params: { SCREEN_DATA: { email: 'meera@home.example' } },
  });
});

describe('after a minute another code can be asked for', () => {
  test.each<[CodeData, 'login' | 'resend' | 'deleteAccount', object]>([
    [{ ScreenName: 'LoginScreen', mobile: '9000000001' }, 'login', { mobile: '9000000001', login_with_otp: '1' }],
    [{ ScreenName: 'SignUpScreen', email: 'a@b.example', pass: 'x' }, 'resend', { name: 'SignUpScreen' }],
    [{ ScreenName: 'ForgotPassScreen', email: 'a@b.example' }, 'resend', { name: 'ForgotPassScreen' }],
    [deletion, 'deleteAccount', { delete_comment: '3', is_delete: '1' }],
  ])('%j', async (data, operation, fields) => {
    const app = await openApp({ as: 'customer', at: ['VerifyScreen', { SCREEN_DATA: data }] });
    await app.sees('1:00');
    await act(() => jest.advanceTimersByTimeAsync(51_000));
    await app.sees('0:09');
    expect(screen.queryByText('Resend')).toBeNull();
    await act(() => jest.advanceTimersByTimeAsync(9_000));
    await app.press('Resend');
    expect(app.backend.sent(operation)).toEqual([expect.objectContaining(fields)]);
    await app.sees(/We have sent you a/);
    await app.press('Resend');
    expect(app.backend.sent(operation)).toHaveLength(2);
  });
});
