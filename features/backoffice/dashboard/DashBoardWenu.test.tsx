import { act } from '@testing-library/react-native';
import { signInAdmin } from '#/core/session/session';
import { today } from '#/core/values/dates';
import { openApp } from '#/testing/openApp';

test.each([
  ['PI Approved', '4'],
  ['All Enquiries', ''],
])('the tile "%s" opens the list at the status "%s"', async (tile, status) => {
  const app = await openApp({ as: 'admin', at: 'DrawerContainer' });
  await app.press(tile);
  expect(await app.sent('enquiryList')).toMatchObject([{ status }]);
});

test('the period outlasts the screen, and ends with the sign-out', async () => {
  const app = await openApp({ as: 'admin', at: 'DrawerContainer' });
  await app.sees('12');
  await app.press('Filter');
  await app.choose('Date Range', 'Custom Range');
  await app.choose('To Date', 'Today');
  await app.choose('Date Range', 'Yesterday');
  await app.press('Apply');
  await app.sees('-');

  await app.choose('Open menu', 'Enquiries');
  await app.choose('Open menu', 'Dashboard');
  await app.sent('dashboard', 3);
  await app.choose('Open menu', 'Logout');
  await act(async () => void (await signInAdmin('office', 'office123')));
  await app.sees('12');

  const none = { start_date: '', end_date: '', date_range: '' };
  const period = { start_date: '', end_date: today(), date_range: '2' };
  expect((await app.sent('dashboard')).map(Object.entries)).toEqual([none, period, period, none].map(Object.entries));
});
