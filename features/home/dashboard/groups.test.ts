import { textAt } from './counts';
import { groups, portals, type StatusCard, type Tile } from './groups';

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
  const target = opens?.(counts);
  return target && [target.screen, target.params];
}

test('the dashboard has 55 tiles and cards', () => expect(all.flatMap(({ tiles }) => tiles)).toHaveLength(55));

test.each<[[group: string, label: string, column?: string], ...[screen: string, params?: object]]>([
  [['Quorvi Leads', 'QUORVI Leads'], 'LeadListScreen', { isQuorviLeads: true }],
  [
    ['Quorvi Leads', 'QUORVI Leads', 'Reject'],
    'LeadListScreen',
    { dashboradMyQuorviLeadsIDs: '4003', isQuorviLeads: true },
  ],
  [['My Leads', 'Enquiry Lost'], 'LeadListScreen', { dashboradMyLeadsIDs: 5 }],
  [['My Leads', 'Not Interested'], 'LeadListScreen', { dashboradMyLeadsIDs: '6' }],
  [['My Leads', 'Open'], 'LeadListScreen', { dashboradMyLeadsIDs: undefined }], // the reply doesn't hold it
  [['Lead Statistics', 'My Leads'], 'LeadListScreen'],
  [['Lead Statistics', 'Site survey'], 'LeadListScreen', { dashboradFilterIDs: 8 }],
  [['Lead Statistics', 'Commissioning'], 'LeadListScreen', { dashboradFilterIDs: 14 }],
  [['Lead Statistics', 'Data Logger'], 'LeadListScreen', { dataloggerDashboardLead: '1' }],
  [['Project Statistics', 'My Projects'], 'ProjectsListScreen', { projectMy: '1' }],
  [['Project Statistics', 'Site survey'], 'ProjectsListScreen', { projectStage: 9 }],
  [['Project Statistics', 'Order Confirmed'], 'ProjectsListScreen', { orderConfirmId: 2 }],
  [['Project Statistics', 'Data Logger'], 'ProjectsListScreen', { datalogger: '1' }],
  [['My Followup', 'My Followup', 'Reschedule'], 'FollowUp', { dashboardFollowupFilter: 3 }],
  [['My Task Management', 'Over Due'], 'TaskList', { dashboardTaskListFilter: 4 }],
  [['Duzured Ovidez', 'Application Submitted'], 'MyApplicationList', { portalId: 1, statusId: 1 }],
  [['National Portal', 'Vendor Selection'], 'MyApplicationList', { portalId: 2, statusId: 7 }],
  [['National Portal', 'Work Start'], 'MyApplicationList', { portalId: 2, statusId: undefined }],
])('%j opens %s', (place, ...[screen, params]) => expect(opened(...place)).toStrictEqual([screen, params]));

test.each([
  ['Lead Statistics', 'Estimated Cost'],
  ['Lead Statistics', 'Payment Received'],
  ['Project Statistics', 'PPA Uploaded'],
  ['Project Statistics', 'Material Dispatch'],
  ['My Followup', 'My Followup'],
  ['Project Activities', 'Electrical'],
])('%s, %s opens nothing', (group, label) => expect(tile(group, label).opens).toBeUndefined());

test.each([
  [{}, '0.0'],
  [{ Proposal: null }, '0.0'],
  [{ Proposal: {} }, ''],
  [{ Proposal: { count: 0 } }, '0'],
  [{ Proposal: { count: '12.50' } }, '12.50'],
])('with the reply %j a count reads "%s"', (reply, text) => expect(textAt(reply, 'Proposal.count', '0.0')).toBe(text));
