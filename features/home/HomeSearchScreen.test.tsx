import { act } from '@testing-library/react-native';
import { navigationRef } from '#/core/navigation';
import { openApp } from '#/sandbox/jest/openApp';

const search = 'Search Here';
const rest = (ms: number) => act(async () => void (await new Promise(done => setTimeout(done, ms))));

test('the search waits for a rest in the typing, and finds nothing for blanks', async () => {
  const app = await openApp({ as: 'pro', at: 'HomeSearchScreen' });
  await app.type(search, '  ');
  await rest(350);
  await app.type(search, 'ka');
  await rest(100);
  await app.type(search, 'kaveri ');
  await app.sees(/Kaveri Public School \(25 kW\)/);
  expect(await app.sent('getProProjects')).toEqual([{ page: '1', proj_name: 'kaveri ' }]);
  await app.press('Kaveri Public School (25 kW)');
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'ProjectDashBoard', params: { PROJECT_ID: 4713 } });
});

test('a late answer to a former search is dropped, and a further page belongs to its first', async () => {
  const app = await openApp({ as: 'pro', at: 'HomeSearchScreen' });
  app.answer('getProProjects', { wait: 900 }, { once: true });
  await app.type(search, 'navrang');
  await app.sent('getProProjects');
  await app.type(search, 'r');
  await app.sees(/^Raghunathan residence \(/);
  await rest(700);
  await app.sees(/^Raghunathan residence \(/);

  await app.type(search, 'rag');
  await app.scrollToEnd(/^Raghunathan residence \(/); // the list still shows what was found for "r"
  expect((await app.sent('getProProjects', 3)).slice(1, 3)).toEqual([{ page: '1', proj_name: 'r' }, { page: '2', proj_name: 'r' }]);
});

test('a customer finds only their own projects, and hears why a search failed', async () => {
  const app = await openApp({ as: 'customer', at: 'HomeSearchScreen' });
  app.answer('projectList', 'fail', { once: true });
  await app.type(search, 'a');
  await app.sees('Something went wrong');
  await app.press('Try again');
  await app.press('Raghunathan residence (4.4 kW)');
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'ProjectDetails', params: { projectId: 4711 } });
});
