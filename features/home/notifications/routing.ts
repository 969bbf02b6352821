import { paymentRoutes, type Route, toDashboard, toDetails, toVisits } from '#/core/notifications/routing';
import { isPro } from '#/core/session/isPro';
import type { LoginRecord } from '#/core/store/records';
import type { NotificationLogEntry } from './log';

// The log leads elsewhere than the messages that arrive: those follow core/notifications/routing.ts.
const routes: Route[] = [
  { codes: ['1'], to: () => ({ screen: 'LeadListScreen' }) },
  { codes: ['2', '3', '113'], to: toDetails },
  { codes: ['4', '5', '6', '7', '8', '9', '10'], to: toVisits },
  { codes: ['11'], to: toDashboard },
  {
    codes: ['102', '103', '104', '105', '106', '107', '108', '109', '110'],
    to: (project, user) => (isPro(user) ? toDashboard : toDetails)(project, user),
  },
  ...paymentRoutes,
];

/** The project of an entry as text; "" for none. */
export const projectOf = ({ project_id }: Pick<NotificationLogEntry, 'project_id'>) => String(project_id ?? '');

/** Where an entry of the log leads. Some lead nowhere. */
export const logTarget = (
  entry: Pick<NotificationLogEntry, 'notification_type' | 'project_id'>,
  user: LoginRecord | null,
) => routes.find(({ codes }) => codes.includes(String(entry.notification_type)))?.to(projectOf(entry), user);
