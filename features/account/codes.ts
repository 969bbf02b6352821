import { send } from '#/core/api/send';
import { tell, toast } from '#/core/api/tell';
import { push } from '#/core/navigation/navigation';
import { checkOtp, type ChooseAccount, forgetAccount, sendOtp, signInByEmail } from '#/core/session/session';

/** What a code was sent for. */
export type CodeData =
  | { ScreenName: 'LoginScreen'; mobile: string }
  | { ScreenName: 'SignUpScreen'; email: string; pass: string }
  | { ScreenName: 'ForgotPassScreen'; email: string }
  | { ScreenName: 'CustomerProfile'; reasonToDelete: string | number };

type Help = {
  choose: ChooseAccount;
  /** The server has taken this code already; only what follows it is still to be done. */
  taken: boolean;
};

/** Has the code checked and does what it was sent for. Tells whether an address is confirmed by it. */
export async function checkCode(data: CodeData, code: string, { choose, taken }: Help): Promise<boolean> {
  if (data.ScreenName === 'LoginScreen') {
    await checkOtp(data.mobile, code, choose);
    return false;
  }
  if (data.ScreenName === 'CustomerProfile') {
    const deleted = await send('deleteAccount', {
      delete_comment: String(data.reasonToDelete),
      is_delete: '1',
      delete_otp: code,
    });
    if (tell(deleted)) await forgetAccount();
    return false;
  }
  if (!taken && !tell(await send('otp', { email: data.email, otp: code }))) return false;
  if (data.ScreenName === 'SignUpScreen') await signInByEmail(data, { choose, confirmed: true });
  else push('ResetPasswordScreen', { SCREEN_DATA: { email: data.email } });
  return true;
}

/** Has another code sent. */
export async function resendCode(data: CodeData) {
  if (data.ScreenName === 'LoginScreen') return toast((await sendOtp(data.mobile))?.msg);
  if (data.ScreenName === 'CustomerProfile') {
    return tell(await send('deleteAccount', { delete_comment: String(data.reasonToDelete), is_delete: '1' }));
  }
  tell(await send('resend', { name: data.ScreenName }));
}
