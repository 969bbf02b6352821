import { act, renderHook, waitFor } from '@testing-library/react-native';
import { openApp } from '#/testing/openApp';
import type { Reading } from './load';
import { useOnReply } from './useOnReply';
import { usePagedList } from './usePagedList';

type Row = { id: number | string; name?: string };
type Reply = { type: string; [field: string]: unknown };

const page = (ids: Row['id'][], page_count?: number) => ({ type: 'ok', page_count, result: ids.map(id => ({ id })) });
const refusal = (msg: string) => ({ type: 'error', msg });

/** A list whose server answers these pages. */
async function openList(pages: Reply[], options: Reading & { untilEmpty?: boolean } = {}) {
  const app = await openApp({ as: 'pro', at: ['Remarks', { PROJECT_ID: 4711 }] });
  app.answer('projectList', ({ fields }) => pages[Number(fields.page) - 1] as never);
  const heard: unknown[] = [];
  const { result, rerender } = renderHook(
    ({ search }: { search: string }) => {
      const list = usePagedList<Row>('projectList', page => ({ page, search }), options);
      useOnReply(list, reply => heard.push(reply));
      return list;
    },
    { initialProps: { search: '' } },
  );
  await waitFor(() => expect(result.current.loading).toBe(false));
  const shows = (ids: Row['id'][]) => waitFor(() => expect(result.current.rows.map(({ id }) => id)).toEqual(ids));
  const asked = () => app.calls('projectList').map(({ fields }) => fields.page);
  return { app, list: () => result.current, rerender, shows, asked, heard };
}

/** Keeps the next request waiting until the returned function is called. */
function holdNextRequest() {
  const real = globalThis.fetch;
  let release = () => {};
  const held = new Promise<void>(done => (release = done));
  globalThis.fetch = (async (url: string, init: RequestInit) => {
    globalThis.fetch = real;
    await held;
    return real(url, init);
  }) as typeof fetch;
  return async () => {
    await waitFor(() => expect(globalThis.fetch).toBe(real));
    await act(async () => release());
  };
}

test.each([
  ['a row that comes again', [page([1, 2], 2), page(['2', 3], 2)], {}, [1, 2, 3], undefined],
  ['no page count', [page([1]), page([2])], {}, [1], undefined],
  ['a refusal for "no more"', [page([1], 3), refusal('No Record found.')], {}, [1], undefined],
  ['a refusal', [refusal('Not allowed.')], {}, [], 'Not allowed.'],
  ['a refusal with no rows', [{ ...refusal('Not allowed.'), result: [] }], { okWhen: 'result' }, [], 'Not allowed.'],
  ['a refusal that means empty', [refusal('Nothing yet.')], { refusalMeans: 'empty' }, [], undefined],
  ['a promised page refused', [page([1], 2), refusal('Busy.')], { refusalMeans: 'empty' }, [1], 'Busy.'],
  ['pages until none', [page([1]), page([2]), refusal('No Record found.')], { untilEmpty: true }, [1, 2], undefined],
  ['pages that repeat all', [page([1]), page([1, 2]), page([1, 2])], { untilEmpty: true }, [1, 2], undefined],
] as const)('scrolled to its end with %s', async (_, pages, options, ids, problem) => {
  const { list, shows } = await openList([...pages], options);
  await act(async () => list().more());
  await act(async () => list().more());
  await shows([...ids]);
  await waitFor(() => expect(list().problem ?? list().moreProblem).toBe(problem));
  if (!problem) await waitFor(() => expect(list().hasMore).toBe(false));
});

test('the end of the list during a pull brings the next page after the first', async () => {
  const { list, shows, asked } = await openList([page([1], 2), page([2], 2)]);
  const release = holdNextRequest();
  await act(async () => void list().refresh());
  await act(async () => void list().more());
  await release();
  await shows([1, 2]);
  expect(asked()).toEqual(['1', '1', '2']);
});

test('rows are removed and changed in place, until the server is asked anew', async () => {
  const { list, shows } = await openList([page([1, 2], 2), page([3], 2)]);
  const release = holdNextRequest();
  await act(async () => void list().more());
  act(() => list().remove({ id: 1 }));
  act(() => list().change({ id: 2 }, { name: 'Done' }));
  await release();
  await waitFor(() => expect(list().rows).toEqual([{ id: 2, name: 'Done' }, { id: 3 }]));
  await act(() => list().refresh());
  await shows([1, 2]);
});

test('a late answer to a former search is dropped', async () => {
  const { app, rerender, shows } = await openList([page([1])]);
  app.answer('projectList', ({ fields }) => page([fields.search!]));
  const release = holdNextRequest();
  await act(async () => rerender({ search: 'a' }));
  rerender({ search: 'ab' });
  await shows(['ab']);
  await release();
  await app.sent('projectList', 3);
  await shows(['ab']);
});

test('each page that succeeded is heard of once, also when it is like the last', async () => {
  const [first, second] = [page([1], 3), page([2], 3)];
  const { app, list, shows, heard } = await openList([first, second, refusal('No Record found.')]);
  await act(async () => list().more());
  await shows([1, 2]);
  await act(async () => list().more());
  await waitFor(() => expect(list().page).toBe(3));
  app.answer('projectList', 'fail');
  await act(() => list().refresh());
  await shows([1]);
  expect(heard).toEqual([first, second]);

  app.answer('projectList', first as never);
  await act(() => list().refresh());
  await waitFor(() => expect(heard).toEqual([first, second, first]));
});
