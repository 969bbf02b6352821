import { act, screen } from '@testing-library/react-native';
import { send } from '#/core/api/send';
import { navigationRef, open } from '#/core/navigation/navigation';
import { ok } from '#/sandbox/engine/answers';
import { dayOfNextMonth, pickDay } from '#/testing/calendarDays';
import { goBack } from '#/testing/goBack';
import { openApp } from '#/testing/openApp';
import { type DashboardCounts, textAt } from './counts';
import { noFilters } from './filters';
import { type Group, groups, portals, type Tile } from './groups';

const operation = 'DashboardCountAndFilter';

test('a filter holds on the way to a list and back, until it is cleared', async () => {
  const app = await openApp({ as: 'pro', at: { main: 'MyDashBoard' } });
  await app.press('Filter');
  await app.choose('Branch', 'Ratankosh');
  await app.choose('Project Type', 'Solar Pump');
  await app.choose('Category', 'Industrial');
  await app.choose('Scheme', 'City');
  await app.choose('Date Range', 'Custom Range');
  await pickDay(app, 'From Date', 4);
  await pickDay(app, 'To Date', 9);
  await app.press('Apply');
  await app.press('Over Due');
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'TaskList', params: { dashboardTaskListFilter: 4 } });
  await goBack();
  const kinds = { para_project_type_id: '14003', customer_type: '3002', scheme_id: '1' };
  const range = { date_range_id: '6', start_date: dayOfNextMonth(4), end_date: dayOfNextMonth(9) };
  const ratankosh = { ...noFilters, branch_id: '2', ...kinds, ...range };
  expect(await app.sent(operation, 3)).toEqual([noFilters, ratankosh, ratankosh]);

  await app.press('Filter');
  await app.holds('Branch', 'Ratankosh');
  await app.press('Clear');
  await goBack();
  expect((await app.sent(operation, 4)).at(-1)).toEqual(ratankosh);
  await app.press('Filter');
  await app.press('Clear');
  await app.press('Apply');
  expect((await app.sent(operation, 5)).at(-1)).toEqual(noFilters);
});

test('the numbers stay when others fail to come, and a block that the server leaves out is blank', async () => {
  const first = ok({ result: { Leads: { Pending_count: 3 }, Data_Logger: { Total_data_logger_count: 77 } } });
  const app = await openApp({ as: 'pro', at: 'MyDashBoard', answers: { [operation]: first } });
  await app.sees('77');
  app.answer(operation, 'fail');
  await app.press('Filter');
  await app.press('Apply');
  await app.sees('These numbers may be out of date.');
  await app.sees('77');
  app.answer(operation, { type: 'error', msg: 'Not now.' });
  await app.press('Try again');
  await app.sees('These numbers may be out of date.');
  await app.sees('77');
  app.answer(operation, { type: 'error', result: { Leads: { Pending_count: 78 } } });
  await app.press('Filter');
  await app.press('Apply');
  await app.sees('78');
  await app.seesNot('77');
});

test('a late answer to a former filter is dropped', async () => {
  const filter_array = {
    branchlist: [
      { id: 1, text: 'Ratankosh' },
      { id: 2, text: 'Kesarkhed' },
    ],
  };
  const app = await openApp({
    as: 'pro',
    at: 'MyDashBoard',
    answers: { [operation]: ok({ result: { filter_array } }) },
  });
  const choose = async (branch: string) => {
    await app.press('Filter');
    await app.choose('Branch', branch);
    await app.press('Apply');
  };
  app.answer(operation, { wait: 400 }, { once: true }); // and then the sample numbers
  await choose('Ratankosh');
  app.answer(operation, ok({ result: { Leads: { Pending_count: 79 } } }));
  await choose('Kesarkhed');
  await app.sees('79');
  await act(async () => void (await new Promise(done => setTimeout(done, 500))));
  expect(screen.getByText('79')).toBeTruthy();
});

test('without its lists the filter keeps what is in force', async () => {
  const onGoBack = jest.fn();
  const FILTERS = { ...noFilters, branch_id: '2', start_date: '05-03-2026' };
  const app = await openApp({
    as: 'pro',
    at: { stack: ['DrawerContainer', ['MyDashBoardFilter', { FILTERS, onGoBack }]] },
  });
  await app.press('Apply');
  expect(onGoBack).toHaveBeenCalledWith(FILTERS);
});

test.each([
  ['Quorvi Leads', 'Total'],
  ['My Leads', 'Total'],
  ['Lead Statistics', 'Total'],
  ['Project Statistics', 'Total'],
  ['My Task Management', 'Total Records'],
  ['Duzured Ovidez', 'Total Applications'],
  ['National Portal', 'Total Applications'],
])('the numbers of "%s" open lists of as many records', async (group, total) => {
  const app = await openApp({ as: 'pro', at: 'MenuScreen' });
  const outcome = await act(() => send<{ result: DashboardCounts }>(operation, noFilters));
  const counts = outcome.kind === 'ok' ? outcome.reply.result : {};
  const { tiles } = [...groups, ...Object.values(portals)].find(({ title }) => title === group)!;
  const numbers = (tiles as Group['tiles']).flatMap((tile): Pick<Tile, 'value' | 'opens'>[] =>
    'columns' in tile ? tile.columns.map(({ values, opens }) => ({ value: values[0]!, opens })) : [tile],
  );
  for (const { value, opens } of numbers.filter(number => number.opens)) {
    await act(async () => open(opens!(counts)));
    await app.sees(new RegExp(`^${total}: ${textAt(counts, value, 'none')}\\b`));
    await goBack();
  }
});

test.each([
  [{ Total_data_logger_capacity: '3 kW' }, 1],
  [{}, 2],
])("with the leads' data loggers %j the projects' capacity stands %i times", async (own, times) => {
  const result = { Data_Logger: { Total_data_logger_capacity: '170 kW' }, Leads_Statistics: { Data_Logger: own } };
  await openApp({ as: 'pro', at: 'MyDashBoard', answers: { [operation]: ok({ result }) } });
  expect(await screen.findAllByText('170 kW')).toHaveLength(times);
});
