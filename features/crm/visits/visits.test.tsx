import { screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { parseDay, today, yearFirst } from '#/core/values/dates';
import { visits } from '#/sandbox/data/staff/visits';
import { ok, refused } from '#/sandbox/engine/answers';
import { dayOfNextMonth, dayOnCalendar } from '#/testing/calendarDays';
import { openApp } from '#/testing/openApp';
import { toFields, visitValues } from './visit';

const hasDot = (day: string) => screen.getByLabelText(dayOnCalendar(day)).props.accessibilityHint === 'Marked';

test('a visit is scheduled, gets its dot, and is moved, acknowledged and completed', async () => {
  const app = await openApp({ as: 'pro', at: ['ScheduleVisitScreen', { projectId: 4717 }] });
  const [first, second] = [dayOfNextMonth(10), dayOfNextMonth(12)];
  const edit = async (day: string) => {
    await app.sees(`Schedule Visit on ${yearFirst(today())}`);
    await app.choose('Next month', dayOnCalendar(day));
    await app.press('Edit Inspection');
  };

  await app.choose('Add visit', 'Schedule Visit');
  await app.sees('Please select a visit type');
  await app.choose('Select Visit Type', 'Inspection');
  await app.choose('Date', 'Next month');
  await app.press(dayOnCalendar(first));
  await app.holds('Date', yearFirst(first));
  await app.press('Schedule Visit');
  await app.sees('Visit scheduled.');
  await app.press('Next month');
  await waitFor(() => expect(hasDot(first)).toBe(true));

  await app.choose(dayOnCalendar(first), 'Edit Inspection');
  await app.choose('Date', dayOnCalendar(second));
  await app.press('Re-Schedule');
  await edit(second);
  await app.press('Acknowledge');
  await app.sees(`Schedule Visit on ${yearFirst(today())}`);
  await app.press('Next month');
  expect([hasDot(first), hasDot(second)]).toEqual([false, true]);
  await app.press('Previous month');
  await edit(second);
  await app.press('Completion');
  await app.sees('Visit completed.');

  const [created, moved] = await app.sent('scheduleVisit', 2);
  expect(Object.entries(created!)).toEqual([
    ['project_id', '4717'],
    ['s_date', yearFirst(first)],
    ['s_time', expect.stringMatching(/^{"hours":"\d\d","min":"\d\d"}$/)],
    ['schedule_purpose_id', '3'],
  ]);
  expect(moved).toEqual({ ...created, s_date: yearFirst(second), sid: '79' });
  expect(await app.sent('updateStatusScheduledVisit')).toEqual([
    { action: 'acknowledge', sid: '79' },
    { action: 'completion', sid: '79' },
  ]);
});

test.each([
  [undefined, '2026-03-05', '{"hours":"00","min":"05"}'],
  [{ s_date: '2020-01-02', s_time: '14:30:00' }, '2020-01-02', '{"hours":"14","min":"30"}'],
  [{ s_date: '2020-01-02', s_time: '9' }, '2020-01-02', '{"hours":"9","min":"00"}'],
  [{ s_date: null, s_time: null }, '', '{"hours":"00","min":"00"}'],
])('five minutes after midnight the visit %j goes out for "%s" at %s', (visit, s_date, s_time) => {
  const values = visitValues(visit, new Date(2026, 2, 5, 0, 5));
  expect(toFields({ type: 'CREATE', projectId: 1 }, values)).toMatchObject({ s_date, s_time });
});

const visit = {
  sid: 5,
  s_date: '2020-01-02',
  s_time: '14:30',
  schedule_purpose_id: 9,
  schedule_visit_purpose: 'Audit',
};
const openSheet = (flags: object) =>
  openApp({
    as: 'pro',
    at: ['VisitBottomScreen', { type: 'EDIT', projectId: 4711, edit_item: { ...visit, ...flags } }],
  });

test.each([
  [{ is_completion: 1, is_reschedule: 1, is_acknowledge: 1 }, ['Completion']],
  [{ is_reschedule: 1, is_acknowledge: 1 }, ['Re-Schedule', 'Acknowledge']],
  [{ is_completion: '1', is_reschedule: 0 }, []],
])('a visit with %j offers %j', async (flags, buttons) => {
  const app = await openSheet(flags);
  await app.holds('Time', '14:30');
  expect(['Completion', 'Re-Schedule', 'Acknowledge'].filter(app.offers)).toEqual(buttons);
});

test('a refused request keeps type, date and time', async () => {
  const app = await openSheet({ is_reschedule: 1 });
  app.answer('scheduleVisit', refused('The crew is away.'));
  await app.press('Re-Schedule');
  await app.sees('The crew is away.');
  await app.holds('Select Visit Type', 'Audit');
  await app.holds('Date', '2020-01-02');
  await app.holds('Time', '14:30');
});

test('a failed reload says so and keeps the chosen day', async () => {
  const app = await openApp({ as: 'customer', at: ['ScheduleVisitScreen', { projectId: 4711 }] });
  await app.sees('Installation');
  await app.choose('Next month', dayOnCalendar(dayOfNextMonth(20)));
  app.answer('scheduleVisitsList', 'fail');
  await app.press('Add visit');
  await app.tapOutside();
  await app.sees('Something went wrong');
  await app.sees(`Schedule Visit on ${yearFirst(dayOfNextMonth(20))}`);
});

test('a day that is pressed while the visits load stays chosen, until the next load', async () => {
  const app = await openApp({
    as: 'pro',
    at: ['ScheduleVisitScreen', { projectId: 4717 }],
    answers: { scheduleVisitsList: 'fail' },
  });
  await app.sees('Something went wrong');
  const day = dayOfNextMonth(20);
  visits.of(app.backend.db).push({ id: 1, projectId: 4717, purposeId: 4, at: parseDay(day)!, state: 'planned' });
  await app.press('Next month');
  app.answer('scheduleVisitsList', { wait: 800 });
  await app.choose('Try again', dayOnCalendar(day));
  await app.sees('Maintenance');

  await app.press('Add visit');
  await app.tapOutside();
  await app.sees(`Schedule Visit on ${yearFirst(today())}`);
});

test('who may only read can open the map, and change nothing', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const due = { ...visit, s_date: yearFirst(today()) };
  const result = [
    { ...due, address: 'Mill Road', latitude: '23.1', longitude: 72.5 },
    { ...due, address: 'Nowhere', latitude: '', longitude: 72.5 },
  ];
  const app = await openApp({
    as: 'pro',
    at: ['ScheduleVisitScreen', { projectId: 4715, permissions: { CANREAD: 1 } }],
    answers: { scheduleVisitsList: ok({ result }) },
  });
  await app.choose('Mill Road', 'Nowhere');
  await app.sees('Location is not Available.');
  expect(open.mock.calls).toEqual([[expect.stringMatching(/\/search\/\?api=1&query=23.1,72.5$/)]]);
  expect(['Add visit', 'Edit Audit'].filter(app.offers)).toEqual([]);
});
