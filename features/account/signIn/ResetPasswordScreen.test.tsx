import { getFromAsync, keys } from '#/core/storage/deviceKeys';
import { store } from '#/core/store/store';
import { openApp } from '#/testing/openApp';

const email = 'meera@home.example';

async function openNewPassword() {
  const app = await openApp({ at: { stack: ['DrawerContainer', 'ForgotPasswordScreen'] } });
  await app.type('Email', email);
  await app.press('Continue');
  await app.type('Digit 1 of 6', '123456');
  await app.press('Verify Now');
  return app;
}

async function setPassword(app: Awaited<ReturnType<typeof openApp>>, pass: string, again = pass) {
  await app.type('New Password', pass);
  await app.type('Confirm New Password', again);
  await app.press('SET PASSWORD');
}

test('a forgotten password is replaced, and the new one signs in', async () => {
  const app = await openNewPassword();
  expect(app.backend.sent('forgotPass')).toEqual([{ email, device_info: '' }]);

  // The password is changed, but the sign-in after it fails: the next press does only that.
  app.answer('login', 'fail', { once: true });
  await setPassword(app, 'monsoon 26');
  await app.sees('Something went wrong');
  await app.press('SET PASSWORD');
  expect(app.backend.sent('changeLoginPassword')).toEqual([{ new_pass: 'monsoon 26' }]);
  expect(store.getState().user.user).toMatchObject({ email });
  expect(await getFromAsync(keys.loginParams)).toMatchObject({ email, pass: 'monsoon 26' });
});

test.each([
  ['      ', 'x', 'Please enter your password'],
  ['abcdef', 'abcdef', 'Valid Password must contain atleast 1 number'],
  ['123456', '123456', 'Valid Password must contain atleast 1 number'],
  ['ab12', 'ab12', 'Valid Password must contain atleast 1 number'],
  ['abc123', '', 'Please enter your password'],
  ['abc123', 'abc123 ', 'Both the passwords should match'],
])('"%s" confirmed by "%s" is not sent', async (pass, again, text) => {
  const app = await openApp({ at: ['ResetPasswordScreen', { SCREEN_DATA: { email } }] });
  await setPassword(app, pass, again);
  await app.sees(text);
  expect(app.backend.sent('changeLoginPassword')).toEqual([]);
});

test.each([
  ['', undefined, 'Please enter your email'],
  ['meera@home', undefined, 'Please enter a valid email address'],
  ['nobody@home.example', undefined, 'There is no account with this e-mail address.'],
  [email, 'page', 'ForgotPass not generated'],
] as const)('no code is asked for with "%s" (%s)', async (address, behaviour, text) => {
  const app = await openApp({ at: 'ForgotPasswordScreen' });
  app.answer('forgotPass', behaviour);
  await app.type('Email', address);
  await app.press('Continue');
  await app.sees(text);
  await app.holds('Email', address);
});
