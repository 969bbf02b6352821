import { waitFor } from '@testing-library/react-native';
import { navigationRef } from '#/core/navigation/navigation';
import type { ScreenParams } from '#/core/navigation/screens';
import { refused } from '#/sandbox/engine/answers';
import { goBack } from '#/testing/goBack';
import { openApp } from '#/testing/openApp';

const open = (params?: ScreenParams['LeadListScreen'], options?: Parameters<typeof openApp>[0]) =>
  openApp({ as: 'pro', at: ['LeadListScreen', params], ...options });

const firstPage = {
  page: '1',
  tabSelected: 'Leads',
  project_filter_type: '1',
  proj_name: '',
  payment_milestone_pending: '0',
  proposal_quick_link: '0',
  workorder_quick_link: '0',
  shadow_quick_link: '0',
};

describe('My Leads', () => {
  test('is paged and searched; a tap on its tab starts anew', async () => {
    const app = await open();
    await app.sees('Total: 13 | Capacity: 328.5 kW');
    await app.scrollToEnd(/Patel Hardware/);
    await app.sent('getProProjects', 2);
    await app.type('Search Here', 'd');
    await app.type('Search Here', 'dairy');
    await app.sees('Total: 1 | Capacity: 60.0 kW');
    await app.press('My Leads');
    await app.holds('Search Here', '');
    const asked = [firstPage, { ...firstPage, page: '2' }, { ...firstPage, proj_name: 'dairy' }, firstPage];
    expect((await app.sent('getProProjects', 4)).map(Object.entries)).toEqual(asked.map(Object.entries));
    expect(app.calls('getInstallerProjectLead')).toEqual([]);
  });

  test.each([
    [
      'Patel Hardware (6 kW)',
      'ProjectDashBoard',
      { PROJECT_ID: 4812, projectName: 'Patel Hardware', isInquiry: '914', isFrom: '' },
    ],
    ['Bhatt Sweets and Snacks (7 kW)', 'AssignBranch', { PROJECT_ID: 4813, branchId: null }],
  ])('a tap on %s opens %s', async (lead, name, params) => {
    const app = await open();
    await app.press(lead);
    expect(navigationRef.getCurrentRoute()).toMatchObject({ name, params });
  });

  test('the "+" is for those who may add a lead', async () => {
    const record = { MobileDashboardModulePermission: { Permission: { lead: { CANADD: 0, CANEDIT: 1 } } } };
    expect((await open(undefined, { record })).offers('Create lead')).toBe(false);
    expect((await open()).offers('Create lead')).toBe(true);
  });

  test("the dashboard's status comes back from the filter as a chosen one, and goes with Clear", async () => {
    const app = await open({ dashboradMyLeadsIDs: 2 });
    const lastAsked = () => app.calls('getProProjects').at(-1)?.fields;
    await app.sees(/^Total: 3 /);
    expect(lastAsked()).toEqual({ ...firstPage, leadstatus: '2' });
    await app.choose('Filter', 'Apply');
    await waitFor(() => expect(lastAsked()).toEqual({ ...firstPage, lead_status: '2' }));
    expect(app.screens()).toEqual(['LeadListScreen']);
    await app.choose('Filter', 'Clear');
    await app.sees(/^Total: 13 /);
    expect(lastAsked()).toEqual(firstPage);
  });
});

describe('the offered leads', () => {
  test('are narrowed to the status of the dashboard, and offer what their flags allow', async () => {
    const app = await open({ isQuorviLeads: true, dashboradMyQuorviLeadsIDs: '4004' });
    await app.press('Menu of Parmar well pump');
    expect(['Accept', 'Reject', 'Delete', 'Filter', 'Create lead'].filter(app.offers)).toEqual(['Delete']);
    expect(await app.sent('getInstallerProjectLead')).toEqual([{ page: '1', type: '4004' }]);
  });

  test.each([
    ['Accept', 'changeInstallerProjectStatus', { proj_id: '4851', status: '4002' }, 'AssignProject'],
    ['Reject', 'changeInstallerProjectStatus', { proj_id: '4851', status: '4003' }, 'LeadListScreen'],
    ['Delete', 'deleteprojects', { proj_id: '4851' }, 'LeadListScreen'],
  ] as const)('%s asks first, and counts only when the server has taken it', async (verb, operation, fields, next) => {
    const app = await open({ isQuorviLeads: true, dashboradMyQuorviLeadsIDs: '4001' });
    async function answer(button: string) {
      await app.fromMenu('Ketan Solanki', verb);
      await app.sees(`Are you sure you want to ${verb.toLowerCase()} this project?`);
      await app.press(button);
    }
    await answer('Cancel');
    app.answer(operation, refused('Too late.'), { once: true });
    await answer(verb);
    await app.sees('Too late.');
    expect(app.screens()).toEqual(['LeadListScreen']);
    expect(app.calls('getInstallerProjectLead')).toHaveLength(1);

    await answer(verb);
    await app.sent('getInstallerProjectLead', 2);
    expect(await app.sent(operation)).toEqual([fields, fields]);
    expect(app.screens().at(-1)).toBe(next);
  });

  test("an accepted one stands among the company's own", async () => {
    const app = await open({ isQuorviLeads: true });
    await app.fromMenu('Ketan Solanki', 'Accept');
    await app.press('Accept');
    await waitFor(() => expect(app.screens()).toContain('AssignProject'));
    await goBack();
    await app.press('My Leads');
    await app.sees(/^Total: 14 /);
    await app.sees('Ketan Solanki (3 kW)');
  });

  test('a pull loads both lists anew, without the search', async () => {
    const app = await open();
    await app.type('Search Here', 'dairy');
    await app.sees(/^Total: 1 /);
    await app.press('QUORVI Leads');
    await app.sees('Ketan Solanki (3 kW)');
    await app.pull();
    await app.sent('getInstallerProjectLead', 2);
    expect((await app.sent('getProProjects', 3)).at(-1)).toEqual(firstPage);
  });
});

test('the lead filter starts empty, and hands back its choices beside the keys that are not its own', async () => {
  const onGoBack = jest.fn();
  const FILTERS = { search: 'mill', network: '1' };
  const app = await openApp({
    as: 'pro',
    at: { stack: ['LeadListScreen', ['LeadFilterScreen', { FILTERS, onGoBack }]] },
  });
  await app.choose('Common Meter', 'No');
  await app.choose('Status', 'Lead Lost');
  await app.type('Min Capacity(kW)', 'ten');
  await app.press('Apply');
  const unset = { network: '', branch: '', coWorker: '', category: '', sgLead: '', followUp: '', projectType: '' };
  expect(onGoBack.mock.calls).toEqual([
    [{ ...unset, search: 'mill', commonMeter: '0', status: 'archived', minCapacity: 'ten', maxCapacity: '' }],
  ]);
  expect(app.screens()).toEqual(['LeadListScreen']);
});
