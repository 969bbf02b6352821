import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigationRef } from '#/core/navigation/navigation';
import { openApp } from '#/testing/openApp';

const search = 'Search Here';

const searchFor = async (app: Awaited<ReturnType<typeof openApp>>, text: string) => {
  await app.type(search, text);
  await act(async () => void fireEvent(screen.getByLabelText(search), 'submitEditing'));
};

test('a search starts when the user says so, and stays on show while another text is typed', async () => {
  const app = await openApp({ as: 'pro', at: 'HomeSearchScreen' });
  await searchFor(app, '  ');
  await app.type(search, 'ka');
  await app.sees("Type a project's name and press search");
  await searchFor(app, 'kaveri ');
  await app.sees(/Kaveri Public School \(25 kW\)/);
  await app.type(search, '');
  await app.sees("Type a project's name and press search");
  await app.type(search, 'nav');
  await app.sees(/Kaveri Public School/);
  expect(await app.sent('getProProjects')).toEqual([{ page: '1', proj_name: 'kaveri ' }]);
  await app.press('Kaveri Public School (25 kW)');
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'ProjectDashBoard', params: { PROJECT_ID: 4713 } });
});

test('a late answer to a former search is dropped, and a further page belongs to its first', async () => {
  const app = await openApp({ as: 'pro', at: 'HomeSearchScreen' });
  app.answer('getProProjects', { wait: 300 }, { once: true });
  await searchFor(app, 'navrang');
  await searchFor(app, 'r');
  await app.sees(/^Raghunathan residence \(/);
  await act(async () => void (await new Promise(done => setTimeout(done, 400))));
  await app.sees(/^Raghunathan residence \(/);

  await app.type(search, 'rag');
  await app.scrollToEnd(/^Raghunathan residence \(/);
  expect((await app.sent('getProProjects', 3)).slice(1, 3)).toEqual([
    { page: '1', proj_name: 'r' },
    { page: '2', proj_name: 'r' },
  ]);
});

test('a customer finds only their own projects, and hears why a search failed', async () => {
  const app = await openApp({ as: 'customer', at: 'HomeSearchScreen' });
  app.answer('projectList', 'fail', { once: true });
  await searchFor(app, 'a');
  await app.sees('Something went wrong');
  await app.press('Try again');
  await app.press('Raghunathan residence (4.4 kW)');
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'ProjectDetails', params: { projectId: 4711 } });
});
