import AsyncStorage from '@react-native-async-storage/async-storage';
import { act } from '@testing-library/react-native';
import { send } from '#/core/api/send';
import { openDatabase } from '#/core/storage/database';
import { getFromAsync, keys, readKey, writeKey } from '#/core/storage/deviceKeys';
import { inSurveyTables, PHOTOS, SURVEYS } from '#/core/storage/surveyTables';
import { increment, store } from '#/core/store/store';
import { crashReports } from '#/platform/crashReports';
import { dropKept, keptBefore } from '#/platform/files/keptFiles';
import type { Ask } from '#/sandbox/engine/answers';
import { ok } from '#/sandbox/engine/answers';
import { openApp } from '#/testing/openApp';
import { signInFields } from './fields';
import { forgetAccount, renewSignIn, signInAdmin, signInByEmail, signOut, updateUser } from './session';

const meera = { email: 'meera@home.example', pass: 'solar123' };
const nobody = async () => undefined;
const signIn = () => act(() => signInByEmail(meera, { choose: nobody }));
const leave = (work: () => Promise<void>) => act(work);

const plainStorage = async () => JSON.stringify(await AsyncStorage.multiGet(await AsyncStorage.getAllKeys()));

/** As whom the server sees the app now. */
async function knownAs(app: Awaited<ReturnType<typeof openApp>>) {
  let name: string | undefined;
  app.answer('getProjectComments', ({ account }: Ask) => {
    name = account?.record.name;
    return ok();
  });
  await act(() => send('getProjectComments', {}));
  return name ?? 'a guest';
}

test('password and token are secrets: neither lies in plain storage', async () => {
  const app = await openApp({ at: 'LoginScreen' });
  app.answer(
    'login',
    ({ fields }: Ask) => ok({ active_status: 1, name: 'Meera', token: 'secret-of-the-reply', asked: fields.email }),
    { once: true },
  );
  await signIn();
  expect(await getFromAsync(keys.loginParams)).toMatchObject(meera);
  const stored = await plainStorage();
  expect(stored).toContain('Meera');
  for (const secret of [meera.pass, 'secret-of-the-reply', (await readKey(keys.token))!])
    expect(stored).not.toContain(secret);

  await act(() => signInAdmin('office', 'office123'));
  const token = store.getState().admin.admin!.token!;
  expect(await readKey(keys.token)).toBe(token);
  expect(await plainStorage()).not.toContain(token);
  expect(await plainStorage()).not.toContain('office123');
});

test("a user who signs in after an administrator gets their own menu, not the back office's", async () => {
  const app = await openApp({ as: 'admin', at: { stack: ['DrawerContainer', 'LoginScreen'] } });
  await signIn();
  expect(store.getState().admin).toMatchObject({ isLoggedIn: false, admin: null });
  await app.press('Open menu');
  expect([app.offers('My Projects'), app.offers('Pre-Sales Enquiries')]).toEqual([true, false]);
});

test('a logout leaves a guest with a token, settings and an empty cart of their own', async () => {
  const app = await openApp({ at: { stack: ['DrawerContainer', 'LoginScreen'] } });
  await signIn();
  expect(await knownAs(app)).toBe('Meera Raghunathan');
  store.dispatch(increment());
  await leave(signOut);

  expect(await knownAs(app)).toBe('a guest');
  expect(store.getState()).toMatchObject({
    user: { isLoggedIn: false, user: null },
    counter: { value: 0 },
    basicUser: { basicData: { isSolarcalculator: 1 } },
  });
  expect(app.screens()).toEqual(['DrawerContainer']);
  expect(await readKey(keys.userInfo)).toBeNull();
  expect(await getFromAsync(keys.loginParams)).toMatchObject(meera); // stays for the device's owner
});

test.each([
  ['a logout', signOut],
  ['deleting the account', forgetAccount],
])('after %s the crash reports name nobody', async (_, end) => {
  await openApp({ as: 'customer', at: 'DrawerContainer' });
  await leave(end);
  expect(crashReports.identify).toHaveBeenLastCalledWith('');
  expect(Object.fromEntries(jest.mocked(crashReports.describe).mock.calls)).toMatchObject({
    user_email: '',
    user_mobile: '',
  });
});

test.each(['offline', { type: 'error', msg: 'Not now.' }] as const)(
  'settings that do not load (%j) leave the former ones',
  async behaviour => {
    const app = await openApp({ at: 'DrawerContainer' });
    await leave(signOut);
    const former = store.getState().basicUser.basicData;
    app.answer('basicSettings', behaviour);
    await leave(signOut);
    expect(former).not.toBeNull();
    expect(store.getState().basicUser.basicData).toBe(former);
  },
);

test('a sign-in waits for the token of the guest before it, and gets one when there was none', async () => {
  const app = await openApp({ at: 'DrawerContainer' });
  app.answer('token', { wait: 50 });
  await act(async () => {
    void signOut();
    await signInByEmail(meera, { choose: nobody });
  });
  expect(await knownAs(app)).toBe('Meera Raghunathan');

  app.answer('token', 'offline');
  await leave(signOut);
  expect(await readKey(keys.token)).toBeNull();
  app.answer('token');
  await signIn();
  expect(await knownAs(app)).toBe('Meera Raghunathan');
});

test('a deleted account leaves nothing on the device but what belongs to the device, and the work that waits', async () => {
  await openApp({ at: 'DrawerContainer' });
  await signIn();
  await writeKey(keys.firstTime, '1');
  await writeKey(keys.localCart, '[1]');
  await inSurveyTables(database =>
    database.execAsync(`
      INSERT INTO ${SURVEYS} (offline_project_id, is_sync) VALUES ('1001', '1'), ('1002', '0');
      INSERT INTO ${PHOTOS} (quick_site_survey_id, media_path, is_sync) VALUES
        (1001, 'attachments/sent/roof.jpg', '1'), (1002, 'attachments/waits/roof.jpg', '0');
    `),
  );
  jest.mocked(keptBefore).mockReturnValueOnce(['sent', 'waits', 'papers']);
  await leave(forgetAccount);

  expect([...(await AsyncStorage.getAllKeys())].sort()).toEqual([keys.androidFcmToken, keys.AppVersion]);
  expect(await readKey(keys.loginParams)).toBeNull();
  expect(await readKey(keys.token)).toMatch(/^token-/);
  expect(jest.mocked(dropKept).mock.calls).toEqual([['sent'], ['papers']]);
  const waiting = `SELECT offline_project_id AS id FROM ${SURVEYS} WHERE is_sync = '0'`;
  expect(await (await openDatabase()).getAllAsync(waiting)).toEqual([{ id: '1002' }]);
  expect(store.getState().user.user).toBeNull();
});

test('changes of the profile and the password reach the next start', async () => {
  await openApp({ at: 'DrawerContainer' });
  await signIn();
  await act(() => updateUser({ name: 'Meera R.', state_id: '12' }));
  await renewSignIn('pass', 'monsoon7');
  await renewSignIn('mobile', '9000000099'); // not what she signed in with
  expect(store.getState().user.user).toMatchObject({ name: 'Meera R.', state_id: '12', cus_id: 101 });
  expect(await getFromAsync(keys.userInfo)).toMatchObject({ user: { name: 'Meera R.', cus_id: 101 } });
  expect(await getFromAsync(keys.loginParams)).toEqual(signInFields('signIn', { ...meera, pass: 'monsoon7' }));
});
