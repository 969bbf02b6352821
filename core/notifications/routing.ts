import type { ScreenName } from '#/core/navigation/screens';

export type PushPayload = { notification_type?: string; project_id?: string };

type Target = { codes: string[]; screen: ScreenName; project?: 'projectId' | 'PROJECT_ID' };

const targets: Target[] = [
  { codes: ['1'], screen: 'LeadListScreen' },
  { codes: ['2', '3', '111', '113'], screen: 'ProjectDetails', project: 'projectId' },
  { codes: ['4', '5', '6', '7', '8', '9', '10'], screen: 'ProjectDashBoard', project: 'PROJECT_ID' },
  { codes: ['11', '102', '103', '106', '107', '108', '110'], screen: 'ScheduleVisitScreen', project: 'projectId' },
  { codes: ['101'], screen: 'EnquiriesScreen' },
  { codes: ['112'], screen: 'MakePaymentScreen' },
  { codes: ['114'], screen: 'PaymentRequestScreen' },
  { codes: ['115'], screen: 'PaymentRequestScreen', project: 'projectId' },
];

/** Where a push message leads; codes are compared as texts, and an unknown one leads nowhere. */
export function pushTarget({ notification_type, project_id }: PushPayload) {
  const target = targets.find(({ codes }) => codes.some(code => code === notification_type));
  return target && { screen: target.screen, params: target.project && { [target.project]: project_id } };
}
