import { openByName, push } from '#/core/navigation/navigation';
import { isPro } from '#/core/session/isPro';
import { offerSignIn } from '#/core/session/offerSignIn';
import type { BasicSettings, LoginRecord } from '#/core/store/records';
import type { IconName } from '#/ui/controls/Icon';
import { shareCustomerLink } from './shareCustomerLink';
import { startSiteSurvey } from './startSiteSurvey';

/** Who looks at the tiles: a user, or a guest under the settings for everyone. */
export type Viewer = { user: LoginRecord | null; basic: BasicSettings | null };

type Tile = {
  title: string;
  icon: IconName;
  /** A guest who taps it is asked to sign in. */
  forUsers?: true;
  opens: (viewer: Viewer) => unknown;
  /** Where the all-features menu goes another way than the home screen. */
  fromMenu?: () => unknown;
};

/** The shortcuts of the home screen and the all-features menu, by their fixed ids. */
const table = {
  1: {
    title: 'Solar Calculator',
    icon: 'calculator-variant-outline',
    opens: () => openByName('PickLocation', { locationFor: 'SolarCalculator' }),
  },
  2: { title: 'Payment Request', icon: 'cash-fast', forUsers: true, opens: () => openByName('PaymentRequestScreen') },
  3: {
    title: 'Schedule Visit',
    icon: 'calendar-clock-outline',
    forUsers: true,
    opens: () => openByName('MyProjectsScreen', { isFrom: 'schedule_visit' }),
  },
  4: {
    title: 'Create Lead',
    icon: 'text-box-plus-outline',
    forUsers: true,
    opens: () => openByName('CreateNewEnquiry', { isEditLead: 0 }),
  },
  5: {
    title: 'Projects',
    icon: 'solar-power-variant-outline',
    forUsers: true,
    opens: ({ user }) =>
      openByName(isPro(user) ? 'ProjectsListScreen' : 'MyProjectsScreen', {
        isFrom: 'HomeScreen',
      }),
  },
  6: {
    title: 'Find My Project',
    icon: 'map-search-outline',
    forUsers: true,
    opens: () => openByName('InstallersScreen'),
  },
  7: {
    title: 'Connect With Installer',
    icon: 'handshake-outline',
    forUsers: true,
    opens: () => openByName('FindInstaller'),
  },
  8: {
    title: 'Help Desk',
    icon: 'face-agent',
    forUsers: true,
    opens: () => openByName('HelpDeskScreen', { isFrom: 1 }),
  },
  9: {
    title: 'My Applications',
    icon: 'file-document-multiple-outline',
    forUsers: true,
    opens: () => openByName('MyApplicationList'),
  },
  10: {
    title: 'Financial Incentives',
    icon: 'piggy-bank-outline',
    opens: () => openByName('FinancialIncentivesScreen'),
  },
  11: { title: 'Important Documents', icon: 'file-star-outline', opens: openImportantDocuments },
  12: {
    title: 'Enquiry',
    icon: 'text-box-plus-outline',
    forUsers: true,
    opens: () => openByName('EnquiriesScreen'),
    fromMenu: () => push('EnquiriesScreen'),
  },
  13: {
    title: 'Find Installer',
    icon: 'account-search-outline',
    opens: () => openByName('FindMoreInstaller', { isFrom: 0 }),
  },
  14: { title: 'Training', icon: 'school-outline', opens: () => openByName('Training') },
  15: { title: 'Request Payment', icon: 'cash-plus', forUsers: true, opens: () => openByName('PaymentRequestScreen') },
  16: { title: 'Make Payment', icon: 'cash-fast', forUsers: true, opens: () => openByName('MakePaymentScreen') },
  17: {
    title: 'Payment Log',
    icon: 'receipt-text-clock-outline',
    forUsers: true,
    opens: () => openByName('ProjectsListScreen', { isFrom: 'PaymentLog' }),
  },
  18: {
    title: 'Site Survey',
    icon: 'home-search-outline',
    forUsers: true,
    opens: startSiteSurvey,
    fromMenu: () => openByName('GetAreaScreen', { isFromEdit: false, isFromAdd: false }),
  },
  19: { title: 'Leads', icon: 'account-group-outline', forUsers: true, opens: () => openByName('LeadListScreen') },
  20: { title: 'Follow  Up', icon: 'phone-forward-outline', forUsers: true, opens: () => openByName('FollowUp') },
  21: { title: 'My Routes', icon: 'map-marker-path', opens: () => openByName('MyRoutesList') },
  22: { title: 'Inspection', icon: 'clipboard-check-outline', opens: () => openByName('SolarRooftopInspection') },
  23: {
    title: 'External Projects',
    icon: 'briefcase-arrow-left-right-outline',
    opens: () => openByName('ExternalProjects'),
  },
  24: { title: 'Customer Link Code', icon: 'share-variant-outline', opens: ({ user }) => shareCustomerLink(user) },
  25: { title: 'Task Management', icon: 'format-list-checks', opens: () => openByName('TaskList') },
  999: { title: 'View All', icon: 'chevron-right', forUsers: true, opens: () => openByName('MenuScreen') },
} satisfies Record<number, Tile>;

export type TileId = keyof typeof table;
export const tiles: Record<TileId, Tile> = table;

function openImportantDocuments({ user, basic }: Viewer) {
  const webUrl = (user ?? basic)?.important_docs_url;
  if (!user && !webUrl) return offerSignIn();
  openByName('CustomWebView', { webUrl: String(webUrl ?? ''), title: 'Important Documents' });
}

export function openTile(id: TileId, viewer: Viewer, from: 'home' | 'menu') {
  const { forUsers, opens, fromMenu } = tiles[id];
  if (forUsers && !viewer.user) return offerSignIn();
  return from === 'menu' && fromMenu ? fromMenu() : opens(viewer);
}
