import AsyncStorage from '@react-native-async-storage/async-storage';
import { emptyStore, getFromAsync, keys, readKey, setToAsync, writeKey } from './deviceKeys';

test('secrets never reach the plain store, and leave with everything else', async () => {
  await setToAsync(keys.loginParams, { pass: 'solar123' });
  await writeKey(keys.token, 'a-token');
  await writeKey(keys.firstTime, '1');
  expect(await AsyncStorage.getAllKeys()).toEqual([keys.firstTime]);
  expect(await getFromAsync(keys.loginParams)).toEqual({ pass: 'solar123' });

  await emptyStore();
  expect([await readKey(keys.loginParams), await readKey(keys.token), await readKey(keys.firstTime)]).toEqual([
    null,
    null,
    null,
  ]);
});

test.each([
  ['1', 1],
  ['0', null],
  ['""', null],
  ['no JSON', null],
])('the stored text %s reads as %s', async (text, value) => {
  await writeKey(keys.isLoginMobile, text);
  expect(await getFromAsync(keys.isLoginMobile)).toBe(value);
});

test('a value is stored as it was when it was handed over', async () => {
  const record = { name: 'before' };
  const writing = setToAsync(keys.userInfo, record);
  record.name = 'after';
  await writing;
  expect(await getFromAsync(keys.userInfo)).toEqual({ name: 'before' });
});
