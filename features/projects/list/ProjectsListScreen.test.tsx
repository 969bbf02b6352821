import { act, fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { send } from '#/core/api/send';
import { push } from '#/core/navigation/navigation';
import type { ScreenParams } from '#/core/navigation/screens';
import type { QuickLinkMode } from '#/domain/projects/listParams';
import { ok, refused } from '#/sandbox/engine/answers';
import { openApp } from '#/testing/openApp';
import { drawOnly, inFront, whereItLeads } from '#/testing/whereItLeads';

drawOnly('ProjectsListScreen', 'ProjectsListFilter', 'MapViewForMyProjects');

const HOME = 'Raghunathan residence';
const HOME_CARD = `${HOME} (4.4 kW)`;
const noFlags = {
  payment_milestone_pending: '0',
  proposal_quick_link: '0',
  workorder_quick_link: '0',
  shadow_quick_link: '0',
  payments_quick_link: '0',
};
const usual = { page: '1', tabSelected: 'Projects', project_filter_type: '1', proj_name: '', ...noFlags };
const row = {
  id: 7,
  name: 'Mill',
  capacity: 5,
  address: '4, Canal Road',
  lat: '22.7',
  lon: 71.8,
  inquiry_id: '901',
  is_available_branch: 1,
};

const openList = (params?: ScreenParams['ProjectsListScreen'], rows?: object[]) =>
  openApp({ as: 'pro', at: ['ProjectsListScreen', params], answers: rows && { getProProjects: ok({ result: rows }) } });

test('type, search and tab narrow the list, and a further page belongs to its first', async () => {
  const app = await openList();
  await app.sees(/^Total: 32/);
  await app.choose('All', 'In Progress'); // the type button is the topmost of that name
  await app.type('Search Here', 'a');
  await app.sent('getProProjects', 3);
  await app.scrollToEnd(HOME_CARD);
  await app.sent('getProProjects', 4);
  await app.press('Leads');
  await app.sees(/^Bhatt Sweets/);
  await app.holds('Search Here', '');
  expect(app.offers('In Progress')).toBe(false);

  const sent = await app.sent('getProProjects');
  expect(Object.keys(sent[0]!)).toEqual(Object.keys(usual));
  const typed = { ...usual, project_filter_type: '2' };
  expect(sent).toEqual([
    usual,
    typed,
    { ...typed, proj_name: 'a' },
    { ...typed, proj_name: 'a', page: '2' },
    { ...typed, tabSelected: 'Leads' },
  ]);
});

const id = { PROJECT_ID: 7 };
const dashboard = ['ProjectDashBoard', id];

test.each<[mode: QuickLinkMode | undefined, tab: string, flag: string, byRow: unknown[], byPin?: unknown[]]>([
  [undefined, 'Projects', '', ['ProjectDashBoard', { ...id, isInquiry: '901', isFrom: '' }], dashboard],
  ['HomeScreen', 'Projects', '', ['ProjectDashBoard', { ...id, isInquiry: '901', isFrom: '' }], dashboard],
  [
    'proposal',
    'Leads',
    'proposal_quick_link',
    ['ProjectDashBoard', { ...id, isInquiry: '', isFrom: 'proposal' }],
    dashboard,
  ],
  ['workorder', 'Leads', 'workorder_quick_link', ['WorkOrder', id]],
  ['payments', 'Projects', 'payments_quick_link', ['Payments', id]],
  ['schedule_visit', 'All', '', ['ScheduleVisitScreen', { projectId: 7 }]],
  ['shadow_analysis', 'Projects', 'shadow_quick_link', ['ShadowAnalysisUpdated', id], dashboard],
  ['requestPayments', 'Projects', 'payment_milestone_pending', ['SelectMilestone', id]],
  ['PaymentLog', 'Projects', '', ['PaymentHistory', id], dashboard],
  ['HelpDeskScreen', 'Projects', '', ['RaiseComplaint', { projectId: 7 }], dashboard],
])(
  'the mode %s starts on %s and leads on by row and by pin',
  async (isFrom, tabSelected, flag, byRow, byPin = byRow) => {
    const app = await openList({ isFrom }, [
      row,
      { ...row, id: 8, name: 'Shop', is_available_branch: 0, branch_id: 0 },
    ]);
    const flags = { ...noFlags, ...(flag && { [flag]: '1' }) };
    expect(await app.sent('getProProjects')).toEqual([{ ...usual, tabSelected, ...flags }]);
    expect(await app.sent('getProProjectsFilters')).toEqual([{ random: 'XYZ', ...flags }]);

    expect(await whereItLeads(() => app.press('Mill (5 kW)'))).toEqual(byRow);
    expect(await whereItLeads(() => app.press('Shop (5 kW)'))).toEqual([
      'AssignBranch',
      { PROJECT_ID: 8, branchId: 0 },
    ]);
    await app.press('Map View');
    expect(await whereItLeads(() => act(async () => fireEvent.press(screen.getByTestId('7'))))).toEqual(byPin);
  },
);

test('a return loads page 1 once, and a picker goes back to its own tab', async () => {
  const app = await openList({ isFrom: 'workorder' });
  await app.press('Projects');
  await app.scrollToEnd(HOME_CARD);
  await app.sent('getProProjects', 3);
  await whereItLeads(() => app.press(HOME_CARD));
  await whereItLeads(() => app.press('Bhatt Sweets and Snacks (7 kW)'));
  const asked = (await app.sent('getProProjects', 5)).map(({ tabSelected, page }) => `${tabSelected} ${page}`);
  expect(asked).toEqual(['Leads 1', 'Projects 1', 'Projects 2', 'Leads 1', 'Leads 1']);
});

test('"+" offers a lead and a site survey', async () => {
  const app = await openList();
  const create = (way: string) => whereItLeads(() => app.choose('Create new project', way));
  expect(await create('By Lead')).toEqual(['CreateNewEnquiry', { isEditLead: 0 }]);
  expect(await create('By Site Survey')).toEqual(['GetAreaScreen', { isFromEdit: false, isFromAdd: false }]);
});

describe('the filter', () => {
  test('turns a drill-down into a choice, keeps the mode, shows its choices again and is cleared', async () => {
    const app = await openList({ isFrom: 'payments', orderConfirmId: '1' });
    const picker = { ...usual, payments_quick_link: '1' };
    await app.sees(/^Shree Ganapati/);
    await app.choose('Filter', 'Capacity');
    await app.type('At least (kW)', '5');
    await app.press('Apply');
    await app.sent('getProProjects', 2);
    await app.choose('Filter', 'Capacity');
    await app.holds('At least (kW)', '5');
    await app.press('Clear');

    expect(await app.sent('getProProjects', 3)).toEqual([
      { ...picker, workorder_status: '1' },
      { ...picker, workorder_status: '1', capacity: '5' },
      picker,
    ]);
    expect(await app.sent('getProProjectsFilters')).toHaveLength(1);
    expect(await whereItLeads(() => app.press(HOME_CARD))).toEqual(['Payments', { PROJECT_ID: 4711 }]);
  });

  test('returns to the list in the side menu', async () => {
    const app = await openApp({ as: 'pro', at: { main: 'ProjectsListScreen' } });
    await app.sees(HOME_CARD);
    await app.choose('Filter', 'Category');
    await app.choose('Government', 'Apply');
    await app.sees(/^Total: 4 /);
    expect(app.screens()).toEqual(['DrawerContainer']);
    expect((await app.sent('getProProjects')).slice(1)).toEqual([{ ...usual, customer_type: '3004' }]);
  });

  test('replaces all parameters of the lead list', async () => {
    const app = await openApp({ as: 'pro', at: ['LeadListScreen', { dashboradMyLeadsIDs: '2' }] });
    const group = (key: string) => ({
      key,
      label_title: key,
      field_type: 1,
      option: [{ id: 1, isSelected: true }, { id: 2 }],
    });
    const filterListResponse = ['project_status', 'lead_status', 'branch_id'].map(group);
    await act(async () =>
      push('ProjectsListFilter', { isFrom: 'LeadListScreen', dashboradMyLeadsIDs: '2', filterListResponse }),
    );
    await app.press('Apply');
    const selectedFilters = [
      { id: 2, key: 'lead_status' },
      { id: 1, key: 'branch_id' },
    ];
    expect(inFront()).toEqual(['LeadListScreen', { selectedFilters, filterListResponse: expect.any(Array) }]);
  });

  test('says that its groups are missing, and asks for them again', async () => {
    const app = await openApp({
      as: 'pro',
      at: 'ProjectsListScreen',
      answers: { getProProjectsFilters: refused('No.') },
    });
    await app.sees(HOME_CARD);
    app.answer('getProProjectsFilters');
    await app.press('Filter');
    await app.sees('Filter list is empty or not yet loaded');
    await app.press('OK');
    await app.press('Filter');
    await app.sees('Project Status');
  });
});

describe('a card', () => {
  test('leads on by its icons and its menu', async () => {
    const flags = { is_show_branch: 1, is_assign_project: true, is_followup: 1, isFollowupCreated: 1, is_pv_module: 1 };
    const inverter_info = { ProjectInfo: { is_online_status: 5 } };
    const app = await openList(undefined, [{ ...row, ...flags, inverter_info, lead_id: 311, branch_id: 2 }]);
    const icons = {
      'Generation monitoring': ['GenerationMonitoringScreen', { projectId: 7, from: 'ProjectDetails' }],
      'Follow-ups': ['FollowUp', undefined],
      'Serial numbers': ['ExecutionScreen', { activeFragment: 'Documentation', projectId: 7 }],
    };
    const menu = {
      Edit: ['CreateNewEnquiry', { isInquiry: '901', isEditLead: 1 }],
      'Lead Proposal': ['ProposalLead', { lead_id: 311 }],
      'Assign Branch': ['AssignBranch', { PROJECT_ID: 7, branchId: 2 }],
      'Assign Project': ['AssignProject', id],
      'Add Follow Up': ['AddFollowUp', { followUpFor: 'P', followupConnectId: '7', followUpFrom: '0', followUpId: '' }],
    };
    for (const [icon, target] of Object.entries(icons))
      expect(await whereItLeads(() => app.press(icon))).toEqual(target);
    for (const [entry, target] of Object.entries(menu))
      expect(await whereItLeads(() => app.fromMenu('Mill', entry))).toEqual(target);

    await app.fromMenu('Mill', 'View on map');
    expect(Linking.openURL).toHaveBeenLastCalledWith(
      expect.stringMatching(/search\/\?api=1&query=4%2C%20Canal%20Road$/),
    );
    await app.press('Call Mill');
    await app.sees('Phone number not found');
  });

  test.each([
    [{ inquiry_id: '', is_followup: '1', isFollowupCreated: '1', is_pv_module: '1' }, ['Lead Proposal', 'View on map']],
    [{ is_available_branch: 0, is_show_branch: 1, is_assign_project: 1 }, ['Assign Branch']],
  ])('offers no more than its flags %j allow', async (flags, offered) => {
    const app = await openList(undefined, [{ ...row, ...flags }]);
    await app.press('Menu of Mill');
    const entries = ['Edit', 'Lead Proposal', 'Assign Branch', 'Assign Project', 'Add Follow Up', 'View on map'];
    expect([...entries, 'Generation monitoring', 'Follow-ups', 'Serial numbers'].filter(app.offers)).toEqual(offered);
  });
});

test('the map frames the rows that have a position, and leads back to the list', async () => {
  const rows = [
    row,
    { ...row, id: 8, lat: 22.9, lon: '71.7', city: 'Meghpada' },
    { ...row, id: 9, lat: '', lon: null },
    { ...row, id: 10, lat: '0.000000', lon: 0 },
  ];
  const app = await openList(undefined, rows);
  await app.sees('Mill (5 kW)');
  await app.choose('Map View', 'Satellite');
  const { initialRegion, mapType } = screen.getByTestId('map').props;
  expect(mapType).toBe('satellite');
  expect(initialRegion).toEqual({
    latitude: expect.closeTo(22.8),
    longitude: expect.closeTo(71.75),
    latitudeDelta: expect.closeTo(0.25),
    longitudeDelta: expect.closeTo(0.15),
  });
  expect(screen.getByTestId('8').props.description).toBe('SRN 8 - Meghpada');
  expect(screen.queryAllByTestId(/^(9|10)$/)).toEqual([]);
  await app.press('ListView');
  expect(app.screens()).toEqual(['ProjectsListScreen']);
});

test('a lead whose work order is confirmed can be picked for its payments, and is listed once', async () => {
  const app = await openApp({ as: 'pro', at: ['ProjectsListScreen', { isFrom: 'payments' }] });
  await act(() => send('setworkorder', { proj_id: '4812', order_confirmed: '1' }));
  await app.pull();
  await app.sees(/^Patel Hardware/);
  await app.press('All');
  await app.sees(/^Total: 20 /);
});

test.each([
  ['Your subscription has ended.', 'Your subscription has ended.', true],
  ['No Record found.', 'No Result found', false],
])('the refusal "%s" reads "%s"', async (msg, shown, triesAgain) => {
  const app = await openApp({ as: 'pro', at: 'ProjectsListScreen', answers: { getProProjects: refused(msg) } });
  await app.sees(shown);
  expect(app.offers('Try again')).toBe(triesAgain);
});
