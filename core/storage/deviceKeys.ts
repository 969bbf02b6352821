import AsyncStorage from '@react-native-async-storage/async-storage';
import { log } from '#/core/log';
import { secureStore } from '#/platform/secureStore';

export const keys = {
  token: 'MY-TOKEN',
  firstTime: 'FIRST-TIME',
  userInfo: 'USER-INFO',
  loginParams: 'LOGIN-PARAMS',
  isLoginMobile: 'LOGIN-MOBILE',
  AppVersion: 'APP-VERSION',
  appHash: 'APP-HASH',
  androidFcmToken: 'ANDROID-FCM-TOKEN',
  localCart: 'localCart',
  /** No key: what the field `random` holds when an operation takes no parameters. */
  random: 'AXF',
} as const;

const secret: readonly string[] = [keys.loginParams, keys.token];
const storeOf = (key: string) => (secret.includes(key) ? secureStore : AsyncStorage);

// Reads and writes take effect in the order in which they are asked, whichever store they go to.
let last: Promise<unknown> = Promise.resolve();
function inTurn<T>(work: () => Promise<T>): Promise<T> {
  const mine = last.then(work);
  last = mine.catch(() => undefined);
  return mine;
}

/** The text under a key as it stands, or null. It fails when the store cannot be read. */
export const readKeyOrFail = (key: string) => inTurn(() => storeOf(key).getItem(key));

/** The text under a key as it stands, or null; also null when the store cannot be read. */
export async function readKey(key: string) {
  try {
    return await readKeyOrFail(key);
  } catch {
    log(`${key} could not be read`);
    return null;
  }
}

export const writeKey = (key: string, text: string) => inTurn(() => storeOf(key).setItem(key, text));
export const removeKey = (key: string) => inTurn(() => storeOf(key).removeItem(key));

/** Writes a key anew from what it holds, with no other read or write in between. Gives the text written. */
export const changeKey = (key: string, changed: (text: string | null) => string) =>
  inTurn(async () => {
    const text = changed(await storeOf(key).getItem(key));
    await storeOf(key).setItem(key, text);
    return text;
  });

/** Removes everything that the app keeps under keys, secrets included, but for those named. */
export async function emptyStore(except: readonly string[] = []) {
  const emptyPlainStore = async () => {
    const names = await AsyncStorage.getAllKeys();
    await AsyncStorage.multiRemove(names.filter(name => !except.includes(name)));
  };
  await Promise.all([...secret.map(removeKey), inTurn(emptyPlainStore)]);
}

/** A value stored as JSON, or null: also for an empty value and for a text that is no JSON. */
export async function getFromAsync<T = unknown>(key: string): Promise<T | null> {
  const text = await readKey(key);
  if (text === null) return null;
  try {
    return (JSON.parse(text) as T) || null;
  } catch {
    log(`${key} does not hold JSON`);
    return null;
  }
}

export async function setToAsync(key: string, value: unknown) {
  try {
    await writeKey(key, JSON.stringify(value));
  } catch {
    log(`${key} could not be written`);
  }
}
