import { isOn } from '#/core/api/flags';
import type { TabName } from '#/core/navigation/navigation';
import type { Target } from '#/core/navigation/screens';
import { isPro } from '#/core/session/isPro';
import type { BasicSettings } from '#/core/store/records';
import type { State } from '#/core/store/store';
import type { MyProjectsMode, QuickLinkMode } from '#/domain/projects/listParams';
import type { IconName } from '#/ui/controls/Icon';
import type { Opens } from './menu';

export type Tab = { name: TabName; icon: IconName; opens: Opens };

/** What decides the tabs: the signed-in user's record, or for everyone else the settings for guests. */
export const decidingRecord = ({ user, basicUser }: Pick<State, 'user' | 'basicUser'>): BasicSettings | null =>
  user.isLoggedIn ? user.user : basicUser.basicData;

/** The tabs from left to right. */
export function tabsFor(record: BasicSettings | null): [Tab, Tab, Tab, Tab] {
  return [
    { name: 'Home', icon: 'home', opens: 'Home' },
    isPro(record)
      ? { name: 'My DashBoard', icon: 'chart-bar', opens: 'MyDashBoard' }
      : { name: 'Monitoring', icon: 'chart-bar', opens: 'GenerationMonitoringScreen' },
    { name: 'Download', icon: 'tray-arrow-down', opens: 'DocumentReceived' },
    isOn(record?.isShowMarketPlace)
      ? { name: 'e-Marketplace', icon: 'storefront', opens: 'MarketPlace' }
      : { name: 'Chat', icon: 'forum', opens: isPro(record) ? 'ProjectsListScreen' : 'MyProjectsScreen' },
  ];
}

/** Tabs that need no sign-in. */
export const openToGuests = (tab: TabName) => tab === 'Home' || tab === 'e-Marketplace';

export type QuickAction = { id: string; title: string; icon: IconName; opens: Target };

const projectsFor = (isFrom: QuickLinkMode): Target => ({ screen: 'ProjectsListScreen', params: { isFrom } });
const myProjectsFor = (isFrom: MyProjectsMode): Target => ({ screen: 'MyProjectsScreen', params: { isFrom } });

const proActions: QuickAction[] = [
  { id: 'proposals', title: 'Proposal', icon: 'file-sign', opens: projectsFor('proposal') },
  { id: 'workorder', title: 'Work Order', icon: 'clipboard-text-outline', opens: projectsFor('workorder') },
  { id: 'payments', title: 'Payments', icon: 'cash-multiple', opens: projectsFor('payments') },
  { id: 'schedule_visit', title: 'Schedule Visit', icon: 'calendar-clock', opens: projectsFor('schedule_visit') },
  { id: 'attendance', title: 'Attendance', icon: 'calendar-clock', opens: { screen: 'AttendanceHistory' } },
];

const shadowAction: QuickAction = {
  id: 'shadow_analysis',
  title: 'Shadow Analysis',
  icon: 'sun-angle-outline',
  opens: projectsFor('shadow_analysis'),
};

const basicActions: QuickAction[] = [
  { id: 'project_upload', title: 'Upload', icon: 'file-upload-outline', opens: myProjectsFor('project_upload') },
  { id: 'site_survey', title: 'Site Survey', icon: 'image-multiple-outline', opens: myProjectsFor('site_survey') },
  {
    id: 'project_document',
    title: 'Document',
    icon: 'file-download-outline',
    opens: myProjectsFor('project_document'),
  },
  { id: 'project_info', title: 'Info', icon: 'information-outline', opens: myProjectsFor('project_info') },
];

/** What the sheet of the "+" button offers. */
export function quickActionItems(record: BasicSettings | null): QuickAction[] {
  if (!record) return [];
  if (!isPro(record)) return basicActions;
  return isOn(record.isShadowAnalysis) ? [...proActions, shadowAction] : proActions;
}
