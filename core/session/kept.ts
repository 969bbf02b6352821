import type { Fields } from '#/core/api/signing';
import { log } from '#/core/log';
import { emptyStore, getFromAsync, keys, readKey, removeKey, setToAsync, writeKey } from '#/core/storage/deviceKeys';
import type { AdminRecord, LoginRecord } from '#/core/store/records';
import { loginAdminSuccess, loginFailure, loginSuccess, logoutAdminSuccess, store } from '#/core/store/store';
import { reportUser } from './reportUser';

// What the device keeps of the signed-in user, in step with the store. Nothing outside this folder writes it.
// The token and the sign-in itself are secrets; the record lies in plain storage.

/** Who was signed in last, with which fields, and the token of that sign-in. */
export type Kept = {
  user: LoginRecord | undefined;
  admin: AdminRecord | undefined;
  fields: Fields;
  token: string | null;
};

function withoutToken<Record extends object>(record: Record | null) {
  const { token: _, ...rest } = { token: undefined, ...record };
  return rest;
}

const quietly = (name: string, work: Promise<unknown>) => work.catch(() => log(`${name} could not be changed`));

export const keepToken = (token: string) => quietly(keys.token, writeKey(keys.token, token));

export const forget = (...names: string[]) => Promise.all(names.map(name => quietly(name, removeKey(name))));

/** Makes someone the signed-in user; the next start signs in again with the same fields. */
export async function keepUser(record: LoginRecord, fields: Fields) {
  await setToAsync(keys.loginParams, fields);
  if ('mobile' in fields) await quietly(keys.isLoginMobile, writeKey(keys.isLoginMobile, '1'));
  else await forget(keys.isLoginMobile);
  store.dispatch(logoutAdminSuccess()); // the device has one token, and it is the user's now
  await keepRecord(record);
}

/** Replaces the signed-in user's record. */
export async function keepRecord(record: LoginRecord) {
  store.dispatch(loginSuccess(record));
  await setToAsync(keys.userInfo, { ...store.getState().user, user: withoutToken(record) });
}

/** Makes someone the signed-in administrator. From now on the token is that of the sales back office. */
export async function keepAdmin(record: AdminRecord, fields: Fields) {
  await setToAsync(keys.loginParams, fields);
  store.dispatch(loginAdminSuccess(record));
  await setToAsync(keys.userInfo, { ...store.getState().admin, admin: withoutToken(record) });
  await keepToken(record.token ?? '');
}

/** After a refused sign-in nobody is signed in, and the next start doesn't try again. */
export async function forgetRefused(reason = '') {
  store.dispatch(loginFailure(reason));
  void reportUser(null);
  await forget(keys.userInfo, keys.loginParams);
}

/** Forgets everything but what the device tells of itself. */
export const forgetEverything = () =>
  quietly('the store', emptyStore([keys.AppVersion, keys.appHash, keys.androidFcmToken]));

export async function readKept(): Promise<Kept> {
  const part = await getFromAsync<{ user?: LoginRecord | null; admin?: AdminRecord | null }>(keys.userInfo);
  const fields = await getFromAsync<Fields>(keys.loginParams);
  const token = await readKey(keys.token);
  // A restored backup brings no secrets: sign in anew.
  if (!fields) return { user: undefined, admin: undefined, fields: {}, token };
  return { user: part?.user ?? undefined, admin: part?.admin ?? undefined, fields, token };
}

export const signedInByMobile = async () => (await getFromAsync(keys.isLoginMobile)) !== null;

export const isSomeone = ({ user, admin }: Kept) => Boolean(user ?? admin);

/** False when another one is signed in by now, or the same one anew, or nobody: an answer may take its time. */
export async function isStillKept(former: Kept) {
  const idOf = ({ user, admin }: Kept) => (user ? `user ${user.cus_id}` : admin && `admin ${admin.id}`);
  const kept = await readKept();
  return idOf(kept) === idOf(former) && kept.token === former.token;
}
