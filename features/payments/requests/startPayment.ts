import { send } from '#/core/api/send';
import type { Fields } from '#/core/api/signing';
import { tell } from '#/core/api/tell';
import { isRemoteUrl } from '#/core/files/fileRecord';
import { push } from '#/core/navigation/navigation';
import { asText } from '#/core/values/conversions';

/** Hands a payment to the server, and goes on to the page on which it is completed, if the server names one. */
export async function startPayment(operation: 'payumoney_project_payment' | 'initiatePayment', fields: Fields) {
  const outcome = await send(operation, fields);
  const webUrl = outcome.kind === 'ok' ? asText(outcome.reply.result).trim() : '';
  const opensPage = isRemoteUrl(webUrl);
  const accepted = tell(outcome, opensPage ? { ok: null } : {});
  if (opensPage) push('CustomWebView', { webUrl, title: 'Payment' });
  return { accepted, opensPage };
}
