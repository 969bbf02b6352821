import { act, renderHook, waitFor } from '@testing-library/react-native';
import { usePagedList } from '#/core/api/usePagedList';
import { ok } from '#/sandbox/engine/answers';
import { openApp } from '#/testing/openApp';

const rows = (page: string) =>
  ok({ page_count: '3', result: [{ id: Number(page), comment: `remark ${page}`, customers: '', created: '' }] });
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

test('a late answer to a former search is dropped', async () => {
  const { app } = await openList();
  let answerFirst = () => {};
  app.answer('getProjectComments', ({ fields }) => rows(fields.page!));
  const slow = new Promise<void>(done => (answerFirst = done));
  const real = globalThis.fetch;
  globalThis.fetch = (async (url: string, init: RequestInit) => {
    if (String(init.body).includes('search=a&')) await slow;
    return real(url, init);
  }) as typeof fetch;

  const list = renderHook(
    ({ search }: { search: string }) => usePagedList<{ id: number }>('getProjectComments', { search }),
    { initialProps: { search: 'a' } },
  );
  list.rerender({ search: 'ab' });
  await waitFor(() => expect(list.result.current.rows).toHaveLength(1));
  const shown = list.result.current.rows;
  await act(async () => answerFirst());
  expect(list.result.current.rows).toBe(shown);
});
