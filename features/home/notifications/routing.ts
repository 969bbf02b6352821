import type { ScreenName } from '#/core/navigation/screens';
import { isPro } from '#/core/session/isPro';
import type { LoginRecord } from '#/core/store/records';
import type { NotificationLogEntry } from './log';

type Target = {
  codes: string[];
  screen: ScreenName;
  /** The parameter that takes the project's id. */
  project?: 'projectId' | 'PROJECT_ID';
  /** Holds only for an entry that names no project. */
  withoutProject?: true;
  /** Holds only for the staff of an installer. */
  forStaff?: true;
};

const siteWork = ['102', '103', '104', '105', '106', '107', '108', '109', '110'];

// The log leads elsewhere than the messages that arrive: those follow core/notifications/routing.ts.
// The first row that holds counts.
const targets: Target[] = [
  { codes: ['1'], screen: 'LeadListScreen' },
  { codes: ['2', '3'], withoutProject: true, screen: 'MyProjectsScreen' },
  { codes: ['2', '3', '113'], screen: 'ProjectDetails', project: 'projectId' },
  { codes: ['4', '5', '6', '7', '8', '9', '10'], screen: 'ScheduleVisitScreen', project: 'projectId' },
  { codes: ['11'], withoutProject: true, screen: 'ProjectsListScreen' },
  { codes: ['11'], screen: 'ProjectDashBoard', project: 'PROJECT_ID' },
  { codes: siteWork, forStaff: true, screen: 'ProjectDashBoard', project: 'PROJECT_ID' },
  { codes: siteWork, screen: 'ProjectDetails', project: 'projectId' },
  { codes: ['112'], screen: 'MakePaymentScreen' },
  { codes: ['114'], screen: 'PaymentRequestScreen' },
  { codes: ['115'], screen: 'PaymentRequestScreen', project: 'projectId' },
];

/** The project of an entry as text; "" for none. */
export const projectOf = ({ project_id }: Pick<NotificationLogEntry, 'project_id'>) => String(project_id ?? '');

/** Where an entry of the log leads. Some lead nowhere. */
export function logTarget(
  entry: Pick<NotificationLogEntry, 'notification_type' | 'project_id'>,
  user: LoginRecord | null,
) {
  const project = projectOf(entry);
  const target = targets.find(
    ({ codes, withoutProject, forStaff }) =>
      codes.includes(String(entry.notification_type)) && !(withoutProject && project) && !(forStaff && !isPro(user)),
  );
  return target && { screen: target.screen, params: target.project && { [target.project]: project } };
}
