import { toast } from '#/core/api/tell';
import { log } from '#/core/log';
import type { LoginRecord } from '#/core/store/records';
import { shareText } from '#/platform/files/share';

/** Hands the user's invitation for customers to another app. Without one there is nothing to share. */
export async function shareCustomerLink(user: LoginRecord | null) {
  const text = (field: string) => String(user?.[field] ?? '');
  try {
    const shared = await shareText({
      android: text('installerRefCodeMsgAndroid'),
      ios: text('installerRefCodeMsgIos'),
    });
    if (!shared) toast('The text has been copied.');
  } catch {
    log('the share sheet did not open');
  }
}
