import { act, screen } from '@testing-library/react-native';
import { openByName } from '#/core/navigation/navigation';
import { today } from '#/core/values/dates';
import { noFilters } from '#/domain/followUps/filters';
import { dayOnCalendar } from '#/testing/calendarDays';
import { goBack } from '#/testing/goBack';
import { openApp } from '#/testing/openApp';

const firstPage = { search_parameter: '', length: '10', page: '1', ...noFilters };

test.each([
  [2, '2'],
  ['3', '3'],
  [0, ''],
  [undefined, ''],
])("the dashboard's preset %p is in the one first request as %p", async (dashboardFollowupFilter, status) => {
  const app = await openApp({ as: 'pro', at: ['FollowUp', { dashboardFollowupFilter }] });
  await app.sees(/M - /);
  expect((await app.sent('followup_listing')).map(Object.entries)).toEqual([Object.entries({ ...firstPage, status })]);
});

test('a number of the dashboard leads to as many follow-ups, and follows when one is closed', async () => {
  const app = await openApp({ as: 'pro', at: { main: 'MyDashBoard' } });
  await app.press('Reschedule, 4');
  expect(await screen.findAllByText('Rescheduled')).toHaveLength(4);
  expect(['Open', 'Closed'].filter(app.offers)).toEqual([]);

  await app.press('Rescheduled');
  await app.choose('Close', 'Close');
  await app.sees('Follow-up closed.');
  await goBack();
  await app.press('Reschedule, 3');
  expect(await screen.findAllByText('Rescheduled')).toHaveLength(3);
});

test('another preset replaces the status, and a return without one keeps it', async () => {
  const app = await openApp({ as: 'pro', at: ['FollowUp', { dashboardFollowupFilter: 1 }] });
  await app.sees('Open');
  await act(async () => openByName('FollowUp', { dashboardFollowupFilter: 3 }));
  await app.sees('Closed');
  await act(async () => openByName('FollowUp'));
  await app.seesNot('Open');
  expect((await app.sent('followup_listing')).map(({ status }) => status)).toEqual(['1', '3']);
});

test('the filter shows the preset, and each return from it is one request', async () => {
  const app = await openApp({ as: 'pro', at: ['FollowUp', { dashboardFollowupFilter: 2 }] });
  await app.sees('Rescheduled');
  await app.press('Filter');
  await app.holds('Follow-Up Status', 'Reschedule');
  await app.choose('Follow-Up For', 'Lead');
  await app.choose('Date Range', 'Custom Range');
  await app.choose('To Date', dayOnCalendar(today()));
  await app.press('Apply');
  await app.sent('followup_listing', 2);
  await app.choose('Filter', 'Clear');
  await app.sees('Open');

  expect((await app.sent('followUp_list_dropdown'))[0]).toEqual({ random: '123' });
  expect(await app.sent('followup_listing', 3)).toEqual([
    { ...firstPage, status: '2' },
    { ...firstPage, status: '2', followup_for: 'L', followup_time: '6', to_date: today() },
    firstPage,
  ]);
});

test('"Apply" keeps the filters in force when the lists did not load', async () => {
  const app = await openApp({
    as: 'pro',
    at: ['FollowUp', { dashboardFollowupFilter: 2 }],
    answers: { followUp_list_dropdown: 'fail' },
  });
  await app.sees('Rescheduled');
  await app.press('Filter');
  await app.sees('Something went wrong');
  await app.press('Apply');
  expect((await app.sent('followup_listing', 2))[1]).toEqual({ ...firstPage, status: '2' });
});

test('a search goes with the later pages, and a pull empties it', async () => {
  const app = await openApp({ as: 'pro', at: 'FollowUp' });
  await app.type('Search Here', 'a');
  await app.sent('followup_listing', 2);
  await app.scrollToEnd('Meera Raghunathan');
  await app.sent('followup_listing', 3);
  await app.pull();
  await app.holds('Search Here', '');
  const asked = (await app.sent('followup_listing', 4)).map(
    ({ search_parameter, page }) => `${search_parameter}${page}`,
  );
  expect(asked).toEqual(['1', 'a1', 'a2', '1']);
});
