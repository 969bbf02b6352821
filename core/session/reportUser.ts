import { log } from '#/core/log';
import type { LoginRecord } from '#/core/store/records';
import { crashReports } from '#/platform/crashReports';

/** Tells the crash reports whose device it is; with null they forget it. */
export async function reportUser(user: LoginRecord | null) {
  try {
    await crashReports.identify(user ? user.email || 'unknown_user' : '');
    await crashReports.describe('user_email', user ? user.email || 'unknown' : '');
    await crashReports.describe('user_mobile', user ? String(user.mobile || 'unknown') : '');
  } catch {
    log('crash reports failed');
  }
}
