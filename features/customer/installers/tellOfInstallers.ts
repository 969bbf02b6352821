import type { Outcome } from '#/core/api/send';
import { messageOf, tell } from '#/core/api/tell';

/** Tells how a query for quotes or a rating went. */
export const tellOfInstallers = (outcome: Outcome<unknown>, ok: string | null) =>
  tell(outcome, { ok, failed: messageOf(outcome) ?? 'API Installers Error' });
