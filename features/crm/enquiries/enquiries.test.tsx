import { screen, waitFor } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { navigationRef } from '#/core/navigation/navigation';
import { viewDocument } from '#/platform/files/documents';
import { ok, refused } from '#/sandbox/engine/answers';
import { openApp } from '#/testing/openApp';
import { noFilters } from './filters';

const NEWEST = 'Nilasar Health Centre';
const unfiltered = {
  search_keyword: '',
  page: '1',
  project_type: '',
  assigned_to: '',
  status: '',
  category_id: '',
  priority: '',
  follow_up: '',
  min_capacity_kw: '',
  max_capacity_kw: '',
};

beforeEach(() => jest.mocked(viewDocument).mockClear());

describe('filter and export', () => {
  test('a filter is one request, starts blank again, and "Clear" leaves it to "Apply"', async () => {
    const app = await openApp({ as: 'pro', at: 'EnquiriesScreen' });
    await app.sees(/^Total Enquiries: 20 /);
    await app.press('Filter');
    const choices = {
      'Co-Worker': 'Lata Verghis',
      'Assign To': 'Not Assigned',
      Status: 'Open',
      Category: 'Industrial',
      Priority: 'Medium',
      'Follow Up': 'Yes',
      'Project Type': 'Solar Pump',
    };
    for (const [label, choice] of Object.entries(choices)) await app.choose(label, choice);
    await app.type('Min Capacity(kW)', '10.');
    await app.type('Min Capacity(kW)', '10.5.');
    await app.type('Max Capacity(kW)', '.5');
    await app.sees('Less than the minimum');
    await app.press('Apply');
    await app.sees('No Result found');

    await app.press('Filter');
    await app.holds('Status', '');
    await app.choose('Status', 'Open');
    await app.choose('Clear', 'Apply');
    await app.sees(/^Total Enquiries: 20 /);

    expect(app.screens()).toEqual(['EnquiriesScreen']);
    const [first, filtered, ...rest] = await app.sent('enquiries', 3);
    expect([first, ...rest]).toEqual([unfiltered, unfiltered]);
    expect(Object.entries(filtered!)).toEqual([
      ['search_keyword', ''],
      ['page', '1'],
      ['project_type', '14003'],
      ['assigned_to', '201'],
      ['assignOrNot', '0'],
      ['status', 'open'],
      ['category_id', '3002'],
      ['priority', '2'],
      ['follow_up', '1'],
      ['min_capacity_kw', '10.'],
      ['max_capacity_kw', '.5'],
    ]);
  });

  test('co-worker and priority are offered only when the server says so', async () => {
    const enquiryFilterData = ok({
      result: { is_admin: 0, displaypriority: '1', status_list: [{ id: 1, name: 'Open' }] },
    });
    const app = await openApp({
      as: 'pro',
      at: ['EnquiriesFilterScreen', { FILTERS: noFilters }],
      answers: { enquiryFilterData },
    });
    await app.choose('Status', 'Open');
    expect(['Co-Worker', 'Priority'].filter(app.offers)).toEqual([]);
    expect(await app.sent('enquiryFilterData')).toEqual([{ random: 'XYZ' }]);
  });

  test('the workbook is asked for with the filters, the search and the page on show', async () => {
    const app = await openApp({ as: 'pro', at: ['EnquiriesScreen', { FILTERS: { ...noFilters, minCapacity: '3' } }] });
    await app.type('Search Here', 'a');
    await app.sent('enquiries', 2);
    await app.scrollToEnd(`${NEWEST} (9 kW)`);
    await app.sent('enquiries', 3);
    await waitFor(() => expect(screen.UNSAFE_getByType(FlatList).props.data.length).toBeGreaterThan(10));
    await app.press('Download as Excel');

    const fields = { ...unfiltered, search_keyword: 'a', page: '2', min_capacity_kw: '3', is_excel_download: '1' };
    expect(Object.entries((await app.sent('enquiries', 4))[3]!)).toEqual(Object.entries(fields));
    await waitFor(() =>
      expect(viewDocument).toHaveBeenCalledWith('file:///documents/enquiries.xls', expect.anything()),
    );
  });

  test('a refusal in place of the workbook is told and opens no file', async () => {
    const app = await openApp({
      as: 'pro',
      at: ['EnquiriesScreen', { FILTERS: { ...noFilters, minCapacity: '900' } }],
    });
    await app.press('Download as Excel');
    await app.sees('There are no enquiries to export.');
    expect(viewDocument).not.toHaveBeenCalled();
  });
});

describe('a card', () => {
  test.each([
    ['Proceed To Lead/Edit Lead', 'CreateNewEnquiry', { isInquiry: 920, isEditLead: 1 }],
    ['Follow-Up', 'AddFollowUp', { followUpFor: 'E', followupConnectId: '920', followUpFrom: '0', followUpId: '' }],
  ])('"%s" opens %s', async (entry, name, params) => {
    const app = await openApp({ as: 'pro', at: 'EnquiriesScreen' });
    await app.fromMenu(NEWEST, entry);
    expect(navigationRef.getCurrentRoute()).toMatchObject({ name, params });
  });

  const row = { id: 7, s_name: 'Mill', pv_capacity: 5, priority: '-', city: '', rooftop_area: 300, monthly_bill: 950 };
  const enquiries = ok({ result: [{ ...row, isFollowupCreated: '1', is_assign: '1', is_followup: 1, can_delete: 0 }] });

  test('shows its facts and offers what the number 1 allows', async () => {
    const app = await openApp({ as: 'pro', at: 'EnquiriesScreen', answers: { enquiries } });
    for (const text of ['Mill (5 kW)', 'Low', '-', '300 ft²', '₹950']) await app.sees(text);
    expect(app.offers('Follow-ups')).toBe(false);
    await app.press('Menu of Mill');
    expect(['Assign Enquiry', 'Follow-Up', 'Delete Enquiry'].filter(app.offers)).toEqual(['Follow-Up']);
  });

  test.each([{}, { enquiry: { CANADD: 1, CANEDIT: 0 } }])('has no menu with the rights %j', async Permission => {
    const record = { MobileDashboardModulePermission: { Permission } };
    const app = await openApp({ as: 'pro', at: 'EnquiriesScreen', answers: { enquiries }, record });
    await app.sees('Mill (5 kW)');
    expect(app.offers('Menu of Mill')).toBe(false);
  });

  test('is deleted after "Ok" alone, and a refusal is told', async () => {
    const app = await openApp({ as: 'pro', at: 'EnquiriesScreen' });
    const answer = async (button: string) => {
      await app.fromMenu(NEWEST, 'Delete Enquiry');
      await app.press(button);
    };
    await answer('Cancel');
    app.answer('deleteEnquiry', refused('It has a lead.'), { once: true });
    await answer('Ok');
    await app.sees('It has a lead.');
    await app.sent('enquiries', 2);
    await answer('Ok');
    await app.sees(/^Total Enquiries: 19 /);
    expect(await app.sent('deleteEnquiry')).toEqual([{ inquiry_id: '920' }, { inquiry_id: '920' }]);
  });
});

test('the details show dashes and the reason until they are there, then names in place of ids', async () => {
  const app = await openApp({ as: 'pro', at: 'EnquiriesScreen' });
  app.answer('enquiryDetails', refused('Not yours.'), { once: true });
  await app.press('Zubin Contractor (4 kW)');
  await app.sees('Not yours.');
  expect(screen.getAllByText('-')).toHaveLength(14);
  await app.press('Try again');
  await app.sees('Telephone Call');
  await app.seesNot('-');
  expect((await app.sent('enquiryDetails'))[0]).toEqual({ enquiry_id: '919' });
});

test('an assignment sends the chosen rows in their order, and goes back only when it is accepted', async () => {
  const app = await openApp({ as: 'pro', at: 'EnquiriesScreen' });
  await app.fromMenu(NEWEST, 'Assign Enquiry');
  expect(await screen.findByRole('checkbox', { name: 'Arjun Deshmane' })).toBeChecked();
  await app.press('Submit');
  await app.sees('Select at least one Co-Worker');

  for (const name of ['Imran Kothawala', 'Lata Verghis', 'Kavita Sundarrajan', 'Lata Verghis']) await app.press(name);
  app.answer('assignEnquiry', refused('Imran is on leave.'), { once: true });
  await app.press('Submit');
  await app.sees('Imran is on leave.');
  await app.press('Submit');
  await app.sees('Arjun Deshmane, Imran Kothawala, Kavita Sundarrajan');

  expect(app.screens()).toEqual(['EnquiriesScreen']);
  const assignment = { inquery_id: '920', cust_id: ['205', '204'] };
  expect(await app.sent('assignEnquiry')).toEqual([assignment, assignment]);
});
