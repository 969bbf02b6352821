import { screen } from '@testing-library/react-native';
import { navigationRef } from '#/core/navigation/navigation';
import { signInFields } from '#/core/session/fields';
import { getFromAsync, keys, setToAsync } from '#/core/storage/deviceKeys';
import { store } from '#/core/store/store';
import { people } from '#/sandbox/data/people';
import { openApp } from '#/testing/openApp';

type Options = Parameters<typeof openApp>[0];
const openProfile = (options?: Options) =>
  openApp({ as: 'customer', at: { stack: ['DrawerContainer', 'CustomerProfile'] }, ...options });
const openScreen = () => navigationRef.getCurrentRoute()?.name;
const user = () => store.getState().user.user;

test('the profile is stored and closed only after the server has accepted it', async () => {
  const app = await openProfile();
  await app.type('Full Name', 'Meera R. Iyengar');
  await app.choose('State', 'Goa');
  app.answer('updateUserProfile', { type: 'error', msg: 'Please try later.' }, { once: true });
  await app.press('Update');
  await app.sees('Please try later.');
  await app.holds('Full Name', 'Meera R. Iyengar');
  expect(user()).toMatchObject({ name: 'Meera Raghunathan' });

  await app.press('Update');
  const sent = app.backend.sent('updateUserProfile')[1]!;
  expect(Object.keys(sent)).toEqual(['name', 'mobile', 'designation', 'state']);
  expect(openScreen()).not.toBe('CustomerProfile');
  expect(user()).toMatchObject({
    name: 'Meera R. Iyengar',
    mobile: '9000000001',
    state_id: sent.state,
    state_name: 'Goa',
  });
  expect(await getFromAsync(keys.userInfo)).toMatchObject({ user: { name: 'Meera R. Iyengar' } });
});

test('a profile that could not be loaded offers to try again, not an empty form', async () => {
  const app = await openProfile({ answers: { userProfile: 'fail' } });
  expect(screen.queryByText('Update')).toBeNull();
  app.answer('userProfile');
  await app.press('Try again');
  await app.holds('Full Name', 'Meera Raghunathan');
});

test('an account without e-mail address and state can be saved; a short number can not', async () => {
  const app = await openProfile({
    answers: { userProfile: { type: 'ok', result: { name: 'Meera', mobile: '900000000' } } },
  });
  await app.press('Update');
  await app.sees('Please enter your valid mobile number');
  await app.type('Mobile Number', '9000000001');
  await app.press('Update');
  expect(app.backend.sent('updateUserProfile')).toEqual([
    { name: 'Meera', mobile: '9000000001', designation: '', state: '0' },
  ]);
  expect(user()).toMatchObject({ state_id: '', state_name: '' });
});

test('a changed mobile number counts for the next start as well', async () => {
  const app = await openProfile();
  await setToAsync(keys.loginParams, signInFields('signInAgainByMobile', { mobile: '9000000001' }));
  await app.type('Mobile Number', '9000000099');
  await app.press('Update');
  expect(await getFromAsync(keys.loginParams)).toMatchObject({ mobile: '9000000099', auto_login_otp: '1' });
});

test('a changed password counts for the next start as well', async () => {
  const app = await openProfile();
  await setToAsync(keys.loginParams, signInFields('signIn', { email: 'meera@home.example', pass: 'solar123' }));
  await app.press('Change Password');
  await app.type('Current Password', 'forgotten');
  await app.type('New Password', 'monsoon26');
  await app.type('Confirm New Password', 'monsoon');
  await app.press('Update Password');
  await app.sees('New password and confirm password do not match');

  await app.type('Confirm New Password', 'monsoon26');
  await app.press('Update Password');
  await app.sees('The current password is wrong.');
  await app.holds('New Password', 'monsoon26');

  await app.type('Current Password', 'solar123');
  await app.press('Update Password');
  await app.sees('Your password is changed.');
  await app.holds('New Password', '');
  expect(app.backend.sent('changeLoginPassword').at(-1)).toEqual({ pass: 'solar123', new_pass: 'monsoon26' });
  expect(await getFromAsync(keys.loginParams)).toMatchObject({ email: 'meera@home.example', pass: 'monsoon26' });
});

test.each([
  [{ type: 'error', msg: 'You have an open payment.' }, 'You have an open payment.'],
  ['fail', 'Something went wrong'],
] as const)(
  'when no code for the deletion can be sent (%j), the user learns why and stays',
  async (behaviour, text) => {
    const app = await openProfile({ answers: { deleteAccount: behaviour } });
    await app.choose('Delete Account', 'Another reason');
    await app.sees(text);
    expect(openScreen()).toBe('CustomerProfile');
  },
);

test('an account is deleted with a reason and the code', async () => {
  const app = await openProfile();
  await app.choose('Delete Account', 'Another reason');
  expect(navigationRef.getRootState()!.routes.map(({ name }) => name)).toEqual(['DrawerContainer', 'VerifyScreen']);
  await app.type('Digit 1 of 6', '123456');
  await app.press('Verify Now');
  expect(app.backend.sent('deleteAccount')).toEqual([
    { delete_comment: '5', is_delete: '1' },
    { delete_comment: '5', is_delete: '1', delete_otp: '123456' },
  ]);
  expect(store.getState().user.isLoggedIn).toBe(false);
  expect(people.of(app.backend.db).map(({ email }) => email)).not.toContain('meera@home.example');
});
