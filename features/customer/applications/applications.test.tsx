import { fireEvent, screen } from '@testing-library/react-native';
import { navigationRef } from '#/core/navigation/navigation';
import { downloadDocument } from '#/platform/files/documents';
import { dayOfNextMonth, pickDay } from '#/testing/calendarDays';
import { openApp } from '#/testing/openApp';
import { openPiece } from '#/testing/openPiece';
import { DerorOradarIvud } from './DerorOradarIvud';
import { cardsOf } from './details';
import { presetFilters } from './filters';
import { MyApplicationFilter } from './MyApplicationFilter';

const given = (fields: object = {}) => Object.fromEntries(Object.entries(fields).filter(([, value]) => value));

test.each([
  [
    { portalId: 1, statusId: 3 },
    { portal: '1', status: '3' },
  ],
  [
    { portalId: 2, statusId: '7' },
    { portal: '2', npStatus: '7' },
  ],
  [{ portalId: 2 }, { portal: '2' }],
  [{ statusId: 3 }, {}],
])('a tile with %j presets %j', (params, preset) => {
  expect(given(presetFilters(params))).toEqual(preset);
});

test('pages and searches carry the filters of the tile', async () => {
  const app = await openApp({ as: 'pro', at: ['MyApplicationList', { portalId: 1 }] });
  await app.sees('Total Applications: 16');
  await app.scrollToEnd('Meera Raghunathan');
  await app.sent('applyOnlineListapi', 2);
  await app.type('Search Here', '27010045518');
  await app.sees('Total Applications: 1');
  const sent = await app.sent('applyOnlineListapi', 3);
  expect(Object.keys(sent[0]!).join(' ')).toBe(
    'created_by consumer_no branch_id scheme_id customer_type status np_status from_date to_date page para_project_type_id portal',
  );
  expect(sent.map(given)).toEqual([
    { page: '1', portal: '1' },
    { page: '2', portal: '1' },
    { consumer_no: '27010045518', page: '1', portal: '1' },
  ]);
});

test('the filter follows the portal, keeps what is in force without its lists, and clears the preset', async () => {
  const app = await openApp({ as: 'pro', at: ['MyApplicationList', { portalId: 1, statusId: 1 }] });
  await app.press('Filter');
  await app.holds('Status', 'Application Submitted');
  await app.choose('Select Portal', 'National Portal');
  await app.choose('National Portal Status', 'Vendor Selection');
  await app.choose('Branch', 'Ratankosh');
  await app.choose('Project Type', 'Solar Pump');
  await app.choose('Category', 'Industrial');
  await app.choose('Scheme', 'City');
  await pickDay(app, 'From Date', 4);
  await pickDay(app, 'To Date', 9);
  await app.press('Apply');
  await app.sent('applyOnlineListapi', 2);

  app.answer('applicationListDropdown', 'fail');
  await app.press('Filter');
  await app.sees('Try again');
  await app.press('Apply');
  await app.sent('applyOnlineListapi', 3);
  await app.press('Filter');
  await app.press('Clear');
  await app.sees('Total Applications: 32');

  const kinds = { para_project_type_id: '14003', customer_type: '3002', scheme_id: '1' };
  const days = { from_date: dayOfNextMonth(4), to_date: dayOfNextMonth(9) };
  const chosen = { page: '1', portal: '2', status: '1', np_status: '5', branch_id: '2', ...kinds, ...days };
  expect((await app.sent('applyOnlineListapi', 4)).slice(1).map(given)).toEqual([chosen, chosen, { page: '1' }]);
});

test('an application is read with its documents: a ".PDF" is fetched, a picture shown among the others', async () => {
  const app = await openApp({ as: 'customer', at: 'MyApplicationList' });
  await app.press('27010045518');
  await app.sees('PAID');
  await app.seesNot('Self Certification');
  expect(await app.sent('viewApi')).toEqual([{ application_form_id: 'app-4711' }]);

  await app.press('Recent Bill');
  expect(downloadDocument).toHaveBeenCalledWith(expect.any(String), 'Bill.PDF', expect.anything());
  await app.press('Site Photo');
  expect(navigationRef.getCurrentRoute()?.params).toEqual({
    imageList: [expect.stringMatching(/Aadhar.jpg$/), expect.stringMatching(/Site.jpg$/)],
    index: 1,
  });
});

test.each([
  [{ pv_capacity: 5 }, 'PV Capacity', '5 kW'],
  [{ pv_capacity: '' }, 'PV Capacity', ''],
  [{ payment_status: '0' }, 'Payment Status', 'NOT PAID'],
  [{ total_fee: '' }, 'Total Fee', '₹ 0.00'],
  [{ total_fee: '2500.00' }, "Installer's Fee", '₹ 2500.00'],
  [{ name_of_consumer_applicant: 'Asha', last_name: null, third_name: 'Rao' }, 'Customer Name', 'Asha  Rao'],
])('%j reads as %s: "%s"', (details, label, value) => {
  expect(cardsOf(details).flatMap(({ rows }) => rows)).toContainEqual([label, value]);
});

test("the side menu's list sends a consumer number only once it is submitted", async () => {
  const app = await openApp({ as: 'customer', at: { main: 'MyApplications' } });
  await app.sees('27010055974');
  await app.sees('4.4 kW to be installed');
  await app.type('Search', '45518');
  fireEvent(screen.getByLabelText('Search'), 'submitEditing');
  const [all, searched] = await app.sent('applyOnlineList', 2);
  await app.sees('27010045518');
  await app.seesNot('27010055974');
  expect(Object.keys(all!).join(' ')).toBe(
    'page status customer_type created_by branch_id para_project_type_id scheme_id from_date to_date',
  );
  expect(given(searched)).toEqual({ page: '1', consumer_no: '45518' });
});

test('the filter without a route hands back its choices, and starts without days', async () => {
  const onGoBack = jest.fn();
  const FILTERS = { followup_for: 'L', from_date: '01-05-2026' } as never;
  const app = await openPiece(() => <MyApplicationFilter route={{ params: { FILTERS, onGoBack } }} />, { as: 'pro' });
  await app.holds('Follow-Up For', 'Lead');
  await app.choose('Branch', 'Ratankosh');
  await app.press('Apply');
  expect(given(onGoBack.mock.calls[0][0])).toEqual({ followup_for: 'L', branch_id: '2' });
  expect(await app.sent('followUp_list_dropdown')).toEqual([{ random: 'fxl1s' }]);
  expect(app.screens()).toEqual(['Faq']);
});

test('of the home without a route only "My Application" leads on, to the list of the side menu', async () => {
  const app = await openPiece(DerorOradarIvud, { as: 'customer', at: { stack: ['DrawerContainer', 'AboutUs'] } });
  await app.press('Apply Online');
  await app.press('Track Application');
  expect(app.screens()).toEqual(['DrawerContainer', 'AboutUs']);
  await app.press('My Application');
  await app.sees('4.4 kW to be installed');
  expect(app.screens()).toEqual(['DrawerContainer']);
});
