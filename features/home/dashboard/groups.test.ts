import { textAt } from './counts';
import { groups, paramsOf, portals, type StatusCard, type Tile } from './groups';

const counts = {
  MyLeads: { archived_id: 5, not_interested_id: '6' },
  Leads_Statistics: {
    SiteSurvey: { sitesurvey_stage: 8 },
    Proposal: { proposal_stage: 11 },
    Commissioing: { Commissioing_Stage: 14 },
  },
  SiteSurvey: { sitesurvey_stage: 9 },
  OrderConfirm: { Workorder_Status: 2 },
  My_Followups: { Reschedule_id: 3 },
  My_Task_Management: { Over_Due_id: 4 },
  ApplicationSubmitted: { application_status: 1 },
  National_Portal_Application_Count: { VendorSelection: { application_status: 7 } },
};

const all = [...groups, ...Object.values(portals)];
const tile = (group: string, label: string): Tile | StatusCard =>
  all.find(({ title }) => title === group)!.tiles.find(one => one.label === label)!;

function opened(group: string, label: string, column?: string) {
  const found = tile(group, label);
  const { opens } = column ? (found as StatusCard).columns.find(one => one.label === column)! : found;
  return opens && [opens.screen, paramsOf(opens, counts)];
}

test('the dashboard has 55 tiles and cards', () => expect(all.flatMap(({ tiles }) => tiles)).toHaveLength(55));

test.each<[[group: string, label: string, column?: string], ...[screen: string, params?: object]]>([
  [['Quorvi Leads', 'quorviLeads'], 'LeadListScreen', { isQuorviLeads: true }],
  [
    ['Quorvi Leads', 'quorviLeads', 'reject'],
    'LeadListScreen',
    { dashboradMyQuorviLeadsIDs: '4003', isQuorviLeads: true },
  ],
  [['myLeads', 'enquiryLost'], 'LeadListScreen', { dashboradMyLeadsIDs: 5 }],
  [['myLeads', 'notInterested'], 'LeadListScreen', { dashboradMyLeadsIDs: '6' }],
  [['myLeads', 'Open'], 'LeadListScreen', { dashboradMyLeadsIDs: undefined }], // the reply doesn't hold it
  [['Lead Statistics', 'myLeads'], 'LeadListScreen'],
  [['Lead Statistics', 'siteSurvey'], 'LeadListScreen', { dashboradFilterIDs: 8 }],
  [['Lead Statistics', 'commissioning'], 'LeadListScreen', { dashboradFilterIDs: 14 }],
  [['Lead Statistics', 'dataLogger'], 'LeadListScreen', { dataloggerDashboardLead: '1' }],
  [['projectStatistics', 'myProjects'], 'ProjectsListScreen', { projectMy: '1' }],
  [['projectStatistics', 'siteSurvey'], 'ProjectsListScreen', { projectStage: 9 }],
  [['projectStatistics', 'orderConfirmed'], 'ProjectsListScreen', { orderConfirmId: 2 }],
  [['projectStatistics', 'dataLogger'], 'ProjectsListScreen', { datalogger: '1' }],
  [['myFollowup', 'myFollowup', 'Reschedule'], 'FollowUp', { dashboardFollowupFilter: 3 }],
  [['myTaskManagement', 'overDue'], 'TaskList', { dashboardTaskListFilter: 4 }],
  [['Duzured Ovidez', 'applicationSubmitted'], 'MyApplicationList', { portalId: 1, statusId: 1 }],
  [['National Portal', 'Vendor Selection'], 'MyApplicationList', { portalId: 2, statusId: 7 }],
  [['National Portal', 'Work Start'], 'MyApplicationList', { portalId: 2, statusId: undefined }],
])('%j opens %s', (place, ...[screen, params]) => expect(opened(...place)).toStrictEqual([screen, params]));

test.each([
  ['Lead Statistics', 'estimatedCost'],
  ['Lead Statistics', 'paymentReceived'],
  ['projectStatistics', 'ppaUploaded'],
  ['projectStatistics', 'materialDispatch'],
  ['myFollowup', 'myFollowup'],
  ['projectActivities', 'Electrical'],
])('%s, %s opens nothing', (group, label) => expect(tile(group, label).opens).toBeUndefined());

test.each([
  [{}, '0.0'],
  [{ Proposal: null }, '0.0'],
  [{ Proposal: {} }, ''],
  [{ Proposal: { count: 0 } }, '0'],
  [{ Proposal: { count: '12.50' } }, '12.50'],
])('with the reply %j a count reads "%s"', (reply, text) => expect(textAt(reply, 'Proposal.count', '0.0')).toBe(text));
