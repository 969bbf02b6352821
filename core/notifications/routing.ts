import type { Target } from '#/core/navigation/screens';
import { isPro } from '#/core/session/isPro';
import type { LoginRecord } from '#/core/store/records';

export type PushPayload = { notification_type?: string; project_id?: string };

/** Where the notifications with these codes lead. `project` is empty when one names none. */
export type Route = { codes: string[]; to: (project: string, user: LoginRecord | null) => Target };

// The screens of a project can't work without one: then the list opens in which the user finds it.
export const toDetails: Route['to'] = (projectId): Target =>
  projectId ? { screen: 'ProjectDetails', params: { projectId } } : { screen: 'MyProjectsScreen' };

export const toDashboard: Route['to'] = (PROJECT_ID): Target =>
  PROJECT_ID ? { screen: 'ProjectDashBoard', params: { PROJECT_ID } } : { screen: 'ProjectsListScreen' };

export const toVisits: Route['to'] = (projectId, user): Target =>
  projectId
    ? { screen: 'ScheduleVisitScreen', params: { projectId } }
    : {
        screen: isPro(user) ? 'ProjectsListScreen' : 'MyProjectsScreen',
        params: { isFrom: 'schedule_visit' },
      };

export const paymentRoutes: Route[] = [
  { codes: ['112'], to: () => ({ screen: 'MakePaymentScreen' }) },
  { codes: ['114'], to: () => ({ screen: 'PaymentRequestScreen' }) },
  {
    codes: ['115'],
    to: (projectId): Target => ({ screen: 'PaymentRequestScreen', params: projectId ? { projectId } : undefined }),
  },
];

const routes: Route[] = [
  { codes: ['1'], to: () => ({ screen: 'LeadListScreen' }) },
  { codes: ['2', '3', '111', '113'], to: toDetails },
  { codes: ['4', '5', '6', '7', '8', '9', '10'], to: toDashboard },
  { codes: ['11', '102', '103', '106', '107', '108', '110'], to: toVisits },
  { codes: ['101'], to: () => ({ screen: 'EnquiriesScreen' }) },
  ...paymentRoutes,
];

/** Where a push message leads; codes are compared as texts, and an unknown one leads nowhere. */
export const pushTarget = ({ notification_type, project_id }: PushPayload, user: LoginRecord | null = null) =>
  routes.find(({ codes }) => codes.some(code => code === notification_type))?.to(project_id ?? '', user);
