import { getFromAsync, keys, readKey } from '#/core/storage/deviceKeys';
import { store } from '#/core/store/store';
import { people } from '#/sandbox/data/people';
import { openApp } from '#/testing/openApp';

const openLogin = () => openApp({ at: { stack: ['DrawerContainer', 'LoginScreen', 'LoginWithEmail'] } });

async function login(app: Awaited<ReturnType<typeof openApp>>, email: string, password = 'solar123') {
  await app.type('Email', email);
  await app.type('Password', password);
  await app.press('Login');
}

test.each([
  ['', 'solar123', 'Please enter your email'],
  ['meera@home', 'solar123', 'Please enter a valid email address'],
  ['meera@home.example ', 'solar123', 'Please enter a valid email address'],
  ['meera@home.example', '   ', 'Please enter your password'],
])('"%s" with "%s" is not sent', async (email, password, text) => {
  const app = await openLogin();
  await login(app, email, password);
  await app.sees(text);
  expect(app.backend.sent('login')).toEqual([]);
});

test('a refused sign-in says why, keeps the form and leaves nothing for the next start', async () => {
  const app = await openLogin();
  await login(app, 'meera@home.example', 'solar124');
  await app.sees('The e-mail address or the password is wrong.');
  await app.holds('Email', 'meera@home.example');
  expect([await readKey(keys.userInfo), await readKey(keys.loginParams)]).toEqual([null, null]);
});

test('of several accounts the user picks one, which the next start remembers', async () => {
  const app = await openLogin();
  await login(app, 'joseph@home.example');
  await app.press('Joseph Tharakan');
  expect(store.getState().user.user).toMatchObject({ cus_id: 104 });
  expect(app.screens()).toEqual(['DrawerContainer']);
  expect(Object.entries((await getFromAsync<object>(keys.loginParams))!)).toEqual(
    Object.entries({
      email: 'joseph@home.example',
      pass: 'solar123',
      login_user_id: '104',
      auto_login_otp: '0',
      login_with_otp: '0',
      verify_otp: '0',
    }),
  );
});

test('an account that is not confirmed yet asks for its code first', async () => {
  const app = await openLogin();
  people.of(app.backend.db)[0]!.record.active_status = '1'; // only the number counts
  await login(app, 'meera@home.example');
  expect(app.screens().at(-1)).toBe('VerifyScreen');
  expect(await readKey(keys.loginParams)).toBeNull();

  // The code is taken, but the sign-in after it fails: the next press does only that.
  app.answer('login', 'fail', { once: true });
  await app.type('Digit 1 of 6', '123456');
  await app.press('Verify Now');
  await app.sees('Something went wrong');
  await app.press('Verify Now');
  expect(app.backend.sent('otp')).toEqual([{ email: 'meera@home.example', otp: '123456' }]);
  expect(store.getState().user.user).toMatchObject({ cus_id: 101 });
});
