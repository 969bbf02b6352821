import { act, fireEvent, screen } from '@testing-library/react-native';
import { Linking, Platform } from 'react-native';
import { dayOfNextMonth, dayOnCalendar } from '#/testing/calendarDays';
import { openApp } from '#/testing/openApp';

const LIST = 'userWiseEnquiryList';
const openHistory = (answers = {}) => openApp({ as: 'customer', at: 'Enquiry History', answers });

test('chips and keyword are sent together, and Clear takes one chip back', async () => {
  const app = await openHistory();
  await app.choose('Date Range', 'Last 30 days');
  await app.choose('User', 'Meera Raghunathan');
  await app.choose('Status', 'PI Issued');
  await app.choose('Category', 'Batteries');
  await app.type('Search Here', 'tub');
  await app.sees('EID 7310');
  expect(JSON.stringify(app.backend.sent(LIST).at(-1))).toBe(
    '{"page":"1","search_keyword":"tub","category_id":"3","status":"2","created_by":"101","date_range_id":"4"}',
  );
  await app.holds('Status', 'PI Issued');
  await app.choose('Status', 'Clear');
  expect((await app.sent(LIST, 7))[6]).not.toHaveProperty('status');
});

test('a custom range may lie in the past, counts from Apply on, and ends with another range', async () => {
  const app = await openHistory();
  const [from, to] = [-45, -42].map(dayOfNextMonth) as [string, string]; // in the middle of last month
  await app.choose('Date Range', 'Last 7 days');
  await app.choose('Date Range', 'Custom Range');
  await app.choose('From Date', 'Previous month');
  await app.press(dayOnCalendar(from));
  await app.press('Apply');
  await app.press('To Date');
  if (!app.offers(dayOnCalendar(to))) await app.press('Previous month');
  await app.press(dayOnCalendar(to));
  expect(app.backend.sent(LIST)).toHaveLength(2);

  await app.press('Apply');
  await app.sent(LIST, 3);
  await app.choose('Date Range', 'This Year');
  const asked = { page: '1', search_keyword: '' };
  expect((await app.sent(LIST, 4)).slice(2)).toEqual([
    { ...asked, date_range_id: '7', start_date: from.replaceAll('-', '/'), end_date: to.replaceAll('-', '/') },
    { ...asked, date_range_id: '6' },
  ]);
});

test('on iOS the days are asked for only when the sheet of the ranges has closed', async () => {
  const app = await openHistory();
  await app.press('Date Range');
  const system = jest.replaceProperty(Platform, 'OS', 'ios');
  try {
    fireEvent.press(screen.getByText('Custom Range'));
    expect(app.offers('From Date')).toBe(false);
    await app.sees('From Date');
  } finally {
    system.restore();
  }
});

test('a custom range without days sends no date at all', async () => {
  const app = await openHistory();
  await app.choose('Date Range', 'Today');
  await app.choose('Date Range', 'Custom Range');
  await app.press('Close');
  await app.type('Search Here', 'box');
  expect((await app.sent(LIST, 3))[2]).toEqual({ page: '1', search_keyword: 'box' });
});

test.each([['fail'], [{ type: 'ok', result: [], page_count: 2 }]] as const)(
  'a later page (%j) keeps the rows',
  async answer => {
    const app = await openHistory();
    await app.sees('Category');
    app.answer(LIST, answer);
    await app.scrollToEnd('EID 7312');
    // Only an accepted page asks for the chips' options again.
    if (answer === 'fail') await app.sees('Try again');
    else await app.sent('marketPlaceSubmitEniquiryHistoryFilterData', 2);
    await app.sees('EID 7312');
  },
);

test('an invoice opens only from the web, and the card opens the timeline', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const result = [' ', '/data/user/0/secret.pdf', 'https://shop.example/pi#7.pdf'].map((PI_URL, index) => ({
    encode_enquiry_id: `ENQ-730${index}`,
    product_name: `Product ${index}`,
    PI_URL,
  }));
  const app = await openHistory({ [LIST]: { type: 'ok', result } });
  const icons = await screen.findAllByLabelText('Open proforma invoice');
  expect(icons).toHaveLength(2);
  await act(async () => icons.forEach(icon => void fireEvent.press(icon)));
  await app.sees('This link cannot be opened.');
  expect(openURL.mock.calls).toEqual([['https://shop.example/pi%237.pdf']]);

  await app.press('Product 1');
  expect(await app.sent('marketPlaceEnquiryDetails')).toEqual([{ enquiry_id: 'ENQ-7301' }]);
});
