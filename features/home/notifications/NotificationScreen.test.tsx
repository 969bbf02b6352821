/*
 * Runs the notifications screen inside the app with answers set by the tests, and checks both what
 * the user sees and which requests go out. The order and fields of those requests show which
 * filters were in force when the list was asked for again.
 */
import { act } from '@testing-library/react-native';
import { navigationRef } from '#/core/navigation/navigation';
import { formatDay, monthNames } from '#/core/values/dates';
import { ok } from '#/sandbox/engine/answers';
import { openApp } from '#/testing/openApp';
import { everything } from './log';

const open = () => openApp({ as: 'pro', at: { stack: ['DrawerContainer', 'NotificationsScreen'] } });
/**
 * Real time passes here, inside `act` so that React handles the updates that timers and answers
 * cause meanwhile.
 */
const rest = (ms: number) => act(async () => void (await new Promise(done => setTimeout(done, ms))));
const first = { page: '1', ...everything };

// Four requests are expected: page 1, page 2 from scrolling while the dates are merely chosen,
// then range 4 once applied, then range 1 with the dates still attached. The first press on Apply
// comes before there is a From Date, so it sends nothing.
test('a range of dates is picked in any order, corrected, and travels with every later request', async () => {
  const app = await open();
  const now = new Date();
  const dayOf = (day: number) => new Date(now.getFullYear(), now.getMonth(), day);
  const pick = async (field: string, day: number) => {
    await app.press(field);
    await app.press(`${day} ${monthNames[now.getMonth()]} ${now.getFullYear()}`);
  };
  await app.press('Custom Range');
  await pick('To Date', 9);
  await app.press('Apply');
  await pick('From Date', 6);
  await pick('From Date', 5);
  await app.scrollToEnd('Site survey completed'); // still the list of all dates
  await app.press('Apply');
  await app.press('Today');
  const dates = { start_date: formatDay(dayOf(5)), end_date: formatDay(dayOf(9)) };
  expect(await app.sent('notifications', 4)).toEqual([
    first,
    { ...first, page: '2' },
    { ...first, ...dates, date_range_id: '4' },
    { ...first, ...dates, date_range_id: '1' },
  ]);
});

test('a late answer to a former range is dropped', async () => {
  const app = await open();
  // Today's answer takes 300 ms and Yesterday's is empty, so after a rest of 400 ms the slow one
  // has arrived and would show entries if it were still accepted.
  app.answer('notifications', { wait: 300 }, { once: true });
  await app.press('Today');
  app.answer('notifications', ok({ result: [] }));
  await app.press('Yesterday');
  await rest(400);
  await app.sees('No Result found');
});

test('a search starts the log again after a rest, and picks from what has arrived', async () => {
  const app = await open();
  await app.sees('Visit scheduled');
  // Two quick changes lead to one restart, as the second clears the timer of the first. Capitals
  // and the blank at the end don't matter to `matching`.
  await app.type('Search Here', 's');
  await app.type('Search Here', 'SURVEY ');
  await app.seesNot('Visit scheduled');
  await app.sent('notifications', 2);
  await app.press('Search older notifications');
  expect(await app.sent('notifications', 3)).toEqual([first, first, { ...first, page: '2' }]);
});

test('a tap marks the project as read and opens its screen, unless the server refuses', async () => {
  const app = await open();
  // The refusal holds for one request, so the second tap on the same entry goes through and opens
  // the project.
  app.answer('markAsRead', { type: 'error', msg: 'This project does not exist any more.' }, { once: true });
  await app.press('Site survey completed');
  await app.sees('This project does not exist any more.');
  expect(navigationRef.getCurrentRoute()?.name).toBe('NotificationsScreen');
  await app.press('Site survey completed');
  expect(await app.sent('markAsRead', 2)).toEqual([{ id: '4711' }, { id: '4711' }]);
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'ProjectDashBoard', params: { PROJECT_ID: '4711' } });
});

test.each([
  ['Something went wrong', 'fail'],
  ['Please sign in again.', { type: 'error', msg: 'Please sign in again.' }],
] as const)('a log that did not come says why and can be asked for again: %s', async (why, behaviour) => {
  const app = await openApp({ as: 'customer', at: 'NotificationsScreen', answers: { notifications: behaviour } });
  await app.sees(why);
  app.answer('notifications');
  await app.press('Try again');
  await app.sees('Site survey completed');
});
