import { screen } from '@testing-library/react-native';
import { navigationRef } from '#/core/navigation/navigation';
import { viewDocument } from '#/platform/files/documents';
import { ok } from '#/sandbox/engine/answers';
import { dayOfNextMonth, dayOnCalendar, pickDay } from '#/testing/calendarDays';
import { openApp } from '#/testing/openApp';

const unfiltered = {
  created_by: '',
  search_keyword: '',
  category_id: '',
  status: '',
  date_range: '',
  from_date: '',
  to_date: '',
  page: '1',
  per_page: '10',
};

test('pages, and returns from its filter with one load', async () => {
  const app = await openApp({ as: 'admin', at: { main: 'EnquiryListWenu' } });
  await app.scrollToEnd('EID 7001');
  await app.sent('enquiryList', 2);
  await app.press('Filter');
  await app.choose('Category', 'Inverter');
  await app.choose('Status', 'Quoted');
  await app.press('Select User');
  await app.type('Search Here', 'OFFICE');
  expect(app.offers('Meera Oza')).toBe(false);
  await app.press('Back Office');
  await app.press('Apply');
  await app.sees('EID 7002');
  await app.seesNot('EID 7001');
  const filtered = { ...unfiltered, created_by: '1', category_id: '2', status: '2' };
  expect((await app.sent('enquiryList')).map(Object.entries)).toEqual(
    [unfiltered, { ...unfiltered, page: '2' }, filtered].map(Object.entries),
  );

  app.answer('enquiryFilterDropdown', 'fail');
  await app.press('Filter');
  await app.sees('Something went wrong');
  await app.press('Apply');
  expect((await app.sent('enquiryList', 4)).slice(3)).toEqual([filtered]);
});

test('a custom range needs its first day before its last, and "Clear" empties the status of a tile too', async () => {
  const app = await openApp({ as: 'admin', at: ['EnquiryListWenu', { initialStatus: 4 }] });
  await app.press('Filter');
  await app.holds('Status', 'PI Approved');
  await app.choose('Date Range', 'Custom Range');
  await app.press('To Date');
  await app.sees('Please select the From Date first!');
  await pickDay(app, 'From Date', 9);
  await pickDay(app, 'To Date', 9); // the same day will do
  await app.holds('To Date', dayOfNextMonth(9));
  await app.choose('To Date', dayOnCalendar(dayOfNextMonth(12)));
  await app.press('Apply');
  await app.sees('No Result found');
  await app.choose('Filter', 'Clear');
  expect((await app.sent('enquiryList', 3)).slice(1)).toEqual([
    { ...unfiltered, status: '4', date_range: '6', from_date: dayOfNextMonth(9), to_date: dayOfNextMonth(12) },
    unfiltered,
  ]);
});

const listing = (row: object) => ({ enquiryList: ok({ data: [{ id: 7003, installer_name: 'Tapti', ...row }] }) });

test('a chip needs the number 1, and only the number 0 hides an entry of the menu', async () => {
  const flags = {
    is_quotation_show: '1',
    is_pi_show: 1,
    is_revised_pi_show: '0',
    is_edit_enquiry_show: 0,
    is_lead_lost: 0,
  };
  const app = await openApp({ as: 'admin', at: 'EnquiryListWenu', answers: listing(flags) });
  await app.press('Menu of Tapti');
  expect(['Edit', 'Delete', 'Lead Lost', 'Manage Revised PI'].filter(app.offers)).toEqual([
    'Delete',
    'Manage Revised PI',
  ]);
  await app.press('Delete');
  await app.seesNot('Enquiry History');
  expect(screen.getAllByText(/^Generate/)).toHaveLength(1);
  await app.sees('Generate PI');
  expect(app.screens()).toEqual(['EnquiryListWenu']);
});

test.each([
  [['Generate Order'], 'ManagePerformaInvoice', { enquiryId: 7003 }],
  [['Generate Revised PI'], 'ManageRevisedPerformaInvoice', { enquiryId: 7003 }],
  [['Menu of Tapti', 'Edit'], 'EnquiryFormWenu', { enquiryIdList: 7003 }],
  [['Menu of Tapti', 'Quotation'], 'ManageQuotation', { enquiryId: 7003 }],
  [['Menu of Tapti', 'Manage PI'], 'ManagePerformaInvoice', { enquiryId: 7003 }],
  [['Menu of Tapti', 'Manage Revised PI'], 'ManageRevisedPerformaInvoice', { enquiryId: 7003 }],
  [['Menu of Tapti', 'Enquiry History'], 'EnquiryHistoryWenu', { enquiryId: 7003 }],
])('%s opens %s', async (presses, name, params) => {
  const app = await openApp({
    as: 'admin',
    at: 'EnquiryListWenu',
    answers: listing({ is_order_generate: 1, is_revised_pi_show: 1 }),
  });
  for (const control of presses) await app.press(control);
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name, params });
});

test('a quotation that names a file of the device is not opened', async () => {
  const app = await openApp({
    as: 'admin',
    at: 'EnquiryListWenu',
    answers: listing({ quot_pdf: 'file:///data/secret.pdf' }),
  });
  await app.press('Quotation PDF');
  await app.sees('Unable to open the document.');
  expect(viewDocument).not.toHaveBeenCalled();
});
