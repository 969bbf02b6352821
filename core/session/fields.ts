import type { Fields } from '#/core/api/signing';

const flags = (auto_login_otp: string, login_with_otp: string, verify_otp: string) => ({
  auto_login_otp,
  login_with_otp,
  verify_otp,
});

// Every way to sign in is one operation; these flags tell the server which one is meant.
const uses = {
  sendOtp: flags('0', '1', '0'),
  checkOtp: flags('0', '0', '1'),
  signIn: flags('0', '0', '0'),
  signInAgainByMobile: flags('1', '0', '0'),
};

/** The fields of a sign-in request: who it is about, then what is asked. */
export const signInFields = (use: keyof typeof uses, identity: Fields): Fields => ({ ...identity, ...uses[use] });

/** Who a former sign-in request was about. */
export function identityIn({
  auto_login_otp: _auto,
  login_with_otp: _send,
  verify_otp: _check,
  ...identity
}: Fields): Fields {
  return identity;
}
