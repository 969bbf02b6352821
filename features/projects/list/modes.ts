import type { Target } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';
import type { MyProjectsMode, QuickLinkMode } from '#/domain/projects/listParams';
import type { ProProject } from '#/domain/projects/rows';

export const tabs = ['All', 'Leads', 'Projects'] as const;
export type Tab = (typeof tabs)[number];

const flags = [
  'payment_milestone_pending',
  'proposal_quick_link',
  'workorder_quick_link',
  'shadow_quick_link',
  'payments_quick_link',
] as const;

type Mode = {
  /** The tab with which the list starts, and to which it goes back on each return. */
  tab?: Tab;
  /** Tells the server what the projects are wanted for. */
  flag?: (typeof flags)[number];
  row: (project: ProProject) => Target;
  /** Where a pin of the map leads. It is not always where the row leads. */
  pin: (id: Id) => Target;
};

const dashboard = (id: Id): Target => ({ screen: 'ProjectDashBoard', params: { PROJECT_ID: id } });

const rowAndPin = (target: (id: Id) => Target) => ({ row: ({ id }: ProProject) => target(id), pin: target });

const usual: Mode = {
  row: ({ id, inquiry_id }): Target => ({
    screen: 'ProjectDashBoard',
    params: { PROJECT_ID: id, isInquiry: inquiry_id, isFrom: '' },
  }),
  pin: dashboard,
};

const modes: Record<QuickLinkMode, Mode> = {
  '': usual,
  HomeScreen: usual,
  proposal: {
    tab: 'Leads',
    flag: 'proposal_quick_link',
    row: ({ id }): Target => ({
      screen: 'ProjectDashBoard',
      params: { PROJECT_ID: id, isInquiry: '', isFrom: 'proposal' },
    }),
    pin: dashboard,
  },
  workorder: {
    tab: 'Leads',
    flag: 'workorder_quick_link',
    ...rowAndPin((id): Target => ({ screen: 'WorkOrder', params: { PROJECT_ID: id } })),
  },
  payments: {
    flag: 'payments_quick_link',
    ...rowAndPin((id): Target => ({ screen: 'Payments', params: { PROJECT_ID: id } })),
  },
  schedule_visit: {
    tab: 'All',
    ...rowAndPin((id): Target => ({ screen: 'ScheduleVisitScreen', params: { projectId: id } })),
  },
  shadow_analysis: {
    flag: 'shadow_quick_link',
    row: ({ id }): Target => ({ screen: 'ShadowAnalysisUpdated', params: { PROJECT_ID: id } }),
    pin: dashboard,
  },
  requestPayments: {
    flag: 'payment_milestone_pending',
    ...rowAndPin((id): Target => ({ screen: 'SelectMilestone', params: { PROJECT_ID: id } })),
  },
  PaymentLog: { row: ({ id }): Target => ({ screen: 'PaymentHistory', params: { PROJECT_ID: id } }), pin: dashboard },
  HelpDeskScreen: {
    row: ({ id }): Target => ({ screen: 'RaiseComplaint', params: { projectId: id } }),
    pin: dashboard,
  },
};

/** What the installer's list does when it is opened for this purpose. */
export const modeOf = (isFrom: QuickLinkMode = '') => modes[isFrom] ?? usual;

/** The request fields that name the mode. */
export const flagsOf = ({ flag }: Mode) => Object.fromEntries(flags.map(name => [name, name === flag ? '1' : '0']));

/** The customer's own page of a project. */
export const projectDetails = (id: Id): Target => ({ screen: 'ProjectDetails', params: { projectId: id } });

const customerModes: Record<MyProjectsMode | 'chat', (id: Id) => Target> = {
  HomeScreen: projectDetails,
  chat: (id): Target => ({ screen: 'Comments', params: { projectId: id } }),
  project_upload: (id): Target => ({ screen: 'ApplicationDocuments', params: { proj_id: id } }),
  site_survey: (id): Target => ({ screen: 'SiteSurveyPhotos', params: { proj_id: id } }),
  project_document: (id): Target => ({ screen: 'DocumentReceived', params: { projectId: id, from: 'ProjectDetails' } }),
  project_info: (id): Target => ({ screen: 'ProjectInformation', params: { projectId: id } }),
  schedule_visit: (id): Target => ({ screen: 'ScheduleVisitScreen', params: { projectId: id } }),
};

/** Where a card of the customer's list leads. */
export const customerTarget = (id: Id, mode: keyof typeof customerModes = 'HomeScreen') =>
  (customerModes[mode] ?? projectDetails)(id);
