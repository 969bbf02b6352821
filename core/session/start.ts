import { isSet } from '#/core/api/flags';
import { untilOnline } from '#/core/api/network';
import { send } from '#/core/api/send';
import { reasonOf, SOMETHING_WENT_WRONG, toast } from '#/core/api/tell';
import { keys, readKey } from '#/core/storage/deviceKeys';
import { loginSuccess, store } from '#/core/store/store';
import { identityIn, signInFields } from './fields';
import { forgetRefused, type Kept, keepAdmin, keepToken, keepUser, readKept, signedInByMobile } from './kept';
import { adminRecordOf, askToSignIn, atStart, loadBasicSettings, requestToken } from './session';
import { updateNeeded } from './updateNeeded';

/** Where the start of the app leads. */
export type Start =
  | { to: 'main' | 'onBoarding' | 'update' }
  | { to: 'maintenance'; message: string }
  /** The app can't start now. Who was signed in the last time may go on without a network. */
  | { to: 'nowhere'; problem: string; canGoOn: boolean };

/** Gets a token, sees whether the app may run, and signs the last user in again without asking anything. */
export const resume = () =>
  begin().catch((): Start => ({ to: 'nowhere', problem: SOMETHING_WENT_WRONG, canGoOn: false }));

async function begin(): Promise<Start> {
  const kept = await readKept();
  const stopped = (problem: string | null | undefined): Start => ({
    to: 'nowhere',
    problem: problem || SOMETHING_WENT_WRONG,
    canGoOn: Boolean(kept.user),
  });

  const asked = await requestToken();
  if (asked.kind !== 'ok') return stopped(reasonOf(asked));
  const { type, msg, token, flag, is_app_under_maintenance, is_app_under_maintenance_msg } = asked.reply;
  if (isSet(is_app_under_maintenance)) return { to: 'maintenance', message: is_app_under_maintenance_msg ?? '' };
  if (type !== 'ok' || !token) return stopped(msg);
  if (await updateNeeded(flag)) return { to: 'update' };

  if (kept.user) {
    const outcome = await signInAgain(kept, token);
    if (outcome.kind === 'ok') return { to: 'main' };
    if (outcome.kind !== 'refused') return stopped(reasonOf(outcome));
    await forgetRefused(outcome.reply.msg);
    toast(outcome.reply.msg);
  }

  await keepToken(token);
  if (kept.isAdmin && (await signInAdminAgain(kept))) return { to: 'main' };
  await loadBasicSettings();
  return { to: (await readKey(keys.firstTime)) === null ? 'onBoarding' : 'main' };
}

// The new token counts only with its sign-in. Until then the former one stays, with which the user can go on.
async function signInAgain({ user, fields }: Kept, token: string) {
  const identity = identityIn(fields);
  const again = (await signedInByMobile())
    ? signInFields('signInAgainByMobile', { ...identity, login_otp: '' })
    : signInFields('signIn', { ...identity, login_user_id: String(user?.cus_id ?? '') });
  const outcome = await askToSignIn(again, { ...atStart, token });
  const since = (await readKept()).user; // another one, or nobody, when the answer took its time
  if (outcome.kind === 'ok' && since?.cus_id === user?.cus_id) {
    await keepToken(token);
    await keepUser(outcome.reply, again);
  }
  return outcome;
}

async function signInAdminAgain({ fields }: Kept) {
  const outcome = await send('solarWenuLogin', fields, atStart);
  if (outcome.kind === 'ok') await keepAdmin(adminRecordOf(outcome.reply), fields);
  return outcome.kind === 'ok';
}

/** Goes on as the last user without a network, and signs in again as soon as there is one. */
export async function goOnOffline() {
  const { user } = await readKept();
  if (!user) return;
  store.dispatch(loginSuccess(user));
  untilOnline(async () => {
    const kept = await readKept();
    if (!kept.user) return true; // signed out in the meantime
    const asked = await requestToken();
    if (asked.kind !== 'ok' || !asked.reply.token) return false;
    const { kind } = await signInAgain(kept, asked.reply.token);
    return kind === 'ok' || kind === 'refused'; // a refusal is told at the next start, not in the middle of the work
  });
}
