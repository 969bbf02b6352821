/*
 * Checks where a tap on an entry of the log leads, given its code, its project and the user. The
 * rows mix numbers with texts, as `logTarget` compares codes as text and passes the project on as
 * text.
 */
import type { LoginRecord } from '#/core/store/records';
import { logTarget } from './routing';

const staff = { is_installer_rewamp: 1 };

// Screen and params are optional: without a screen the expected value is undefined, and `toEqual`
// ignores a `params` that is undefined.
test.each<
  [code: string | number, project: string | number | null, user: LoginRecord, ...[screen?: string, params?: object]]
>([
  ['1', 7, {}, 'LeadListScreen'],
  [2, '', {}, 'MyProjectsScreen'],
  ['3', 7, {}, 'ProjectDetails', { projectId: '7' }],
  [4, 7, {}, 'ScheduleVisitScreen', { projectId: '7' }],
  ['10', '7', {}, 'ScheduleVisitScreen', { projectId: '7' }],
  ['11', null, staff, 'ProjectsListScreen'],
  ['11', 7, staff, 'ProjectDashBoard', { PROJECT_ID: '7' }],
  ['102', 7, staff, 'ProjectDashBoard', { PROJECT_ID: '7' }],
  ['110', 7, {}, 'ProjectDetails', { projectId: '7' }],
  ['112', 7, {}, 'MakePaymentScreen'],
  ['113', 7, staff, 'ProjectDetails', { projectId: '7' }],
  ['114', 7, {}, 'PaymentRequestScreen'],
  ['115', 7, {}, 'PaymentRequestScreen', { projectId: '7' }],
  ['101', 7, staff],
  [111, 7, staff],
])('code %j with the project %j leads %j to its screen', (notification_type, project_id, user, ...[screen, params]) =>
  expect(logTarget({ notification_type, project_id }, user)).toEqual(screen && { screen, params }),
);
