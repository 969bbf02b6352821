import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, StyleSheet, Text, TextInput } from 'react-native';
import { usePagedList } from '#/core/api/usePagedList';
import { useSearch } from '#/core/api/useSearch';
import { push } from '#/core/navigation/navigation';
import { goBack } from '#/testing/goBack';
import { openApp } from '#/testing/openApp';
import { PagedList } from './PagedList';
import { SearchBarComponent } from './SearchBarComponent';

type App = Awaited<ReturnType<typeof openApp>>;

const openList = async () => {
  const app = await openApp({ as: 'pro', at: ['Remarks', { PROJECT_ID: 4711 }] });
  return { app, pages: async (calls: number) => (await app.sent('getProjectComments', calls)).map(({ page }) => page) };
};

test('the end of the list brings the next page once; a page that failed can be asked for again', async () => {
  const { app, pages } = await openList();
  await app.scrollToEnd(/^Gate key/);
  await app.scrollToEnd(/^Gate key/);
  expect((await pages(3)).slice(0, 3)).toEqual(['1', '2', '3']);

  const second = await openList();
  second.app.answer('getProjectComments', 'fail', { once: true });
  await second.app.scrollToEnd(/^Gate key/);
  await second.app.sees('Something went wrong');
  await second.app.press('Try again');
  await second.app.seesNot('Something went wrong');
  expect(await second.pages(3)).toEqual(['1', '2', '2']);
});

test('a list that could not be loaded says why and offers to ask again', async () => {
  const app = await openApp({
    as: 'pro',
    at: ['Remarks', { PROJECT_ID: 4711 }],
    answers: { getProjectComments: 'page' },
  });
  await app.sees('Something went wrong');
  await app.seesNot('No Result found');
  app.answer('getProjectComments');
  await app.press('Try again');
  await app.sees(/^Gate key/);
});

test.each([
  ['a pull', (app: App) => app.pull()],
  [
    'a return to the screen',
    async () => {
      await act(async () => push('Remarks', { PROJECT_ID: 4711 }));
      await goBack();
    },
  ],
])('when %s fails the rows stay under a notice, and "Try again" loads them', async (_, again) => {
  const app = await openApp({
    as: 'pro',
    at: ['Expenses', { PROJECT_ID: 4711 }],
    answers: { addexpenses: { type: 'ok', result: [{ exp_id: 1, expense_name: 'Cable' }] } },
  });
  await app.sees('Cable');
  app.answer('addexpenses', 'fail');
  await again(app);
  await app.sees('Something went wrong');
  await app.sees('Cable');
  app.answer('addexpenses', { type: 'ok', result: [{ exp_id: 2, expense_name: 'Tempo' }] });
  await app.press('Try again');
  await app.sees('Tempo');
  await app.seesNot('Something went wrong');
});

const drawn = jest.fn((name: string, onPress: () => void) => <Text onPress={onPress}>{name}</Text>);

function Projects() {
  const search = useSearch();
  const list = usePagedList<{ name: string }>('projectList', page => ({ page, proj_name: search.text }), {
    pullClears: search,
  });
  return (
    <PagedList
      list={list}
      header={<SearchBarComponent {...search.bar} />}
      renderItem={row => drawn(row.name, () => list.reload())}
    />
  );
}

test('typing redraws no row, a search keeps the header, and a pull clears it with one request', async () => {
  const { app } = await openList();
  app.answer('projectList', ({ fields }) => ({ type: 'ok', result: [{ id: 1, name: `found ${fields.proj_name}.` }] }));
  render(<Projects />);
  await app.sees('found .');
  const box = screen.UNSAFE_getByType(TextInput).instance;
  drawn.mockClear();
  fireEvent.changeText(screen.getByLabelText('Search Here'), 's');
  fireEvent.changeText(screen.getByLabelText('Search Here'), 'so');
  expect(drawn).not.toHaveBeenCalled();
  await app.sees('found so.');
  expect(screen.UNSAFE_getByType(TextInput).instance === box).toBe(true);

  await app.pull();
  await app.sees('found .');
  await app.holds('Search Here', '');
  expect((await app.sent('projectList')).map(({ proj_name }) => proj_name)).toEqual(['', 'so', '']);
});

/** Tells the list what a phone would measure, again once its cells are drawn: rows of 50 points in a window of 600. */
async function layOut() {
  for (let time = 0; time < 2; time++)
    await act(async () => {
      const { onLayout, onContentSizeChange, contentContainerStyle } = screen.UNSAFE_getByType(ScrollView).props;
      const { paddingBottom } = StyleSheet.flatten(contentContainerStyle);
      onLayout({ nativeEvent: { layout: { x: 0, y: 0, width: 400, height: 600 } } });
      onContentSizeChange(400, 50 * screen.getAllByText(/^Row/).length + Number(paddingBottom));
      await new Promise<void>(done => setTimeout(done, 100));
    });
}

test('a list as high as before asks for its next page: for one more row, and after a pull that failed', async () => {
  const { app } = await openList();
  const served = (count: number) => {
    const rows = Array.from({ length: 5 }, (_, index) => ({ id: index, name: `Row ${index}` }));
    app.answer('projectList', ({ fields: { page } }) => ({
      type: 'ok',
      page_count: Math.ceil(count / 5),
      result: page === '1' ? rows : [{ id: 5, name: 'Row 5' }],
    }));
  };
  const asked = async (calls: number) => (await app.sent('projectList', calls)).map(({ page }) => page);
  served(5);
  render(<Projects />);
  await app.sees('Row 4');
  await layOut();
  served(6);
  await app.pull();
  await layOut();
  expect(await asked(3)).toEqual(['1', '1', '2']);

  app.answer('projectList', 'fail');
  await app.pull();
  await layOut();
  served(6);
  await app.pull();
  await layOut();
  expect(await asked(6)).toEqual(['1', '1', '2', '1', '1', '2']);
});
