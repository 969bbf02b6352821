import { ok } from '#/sandbox/engine/answers';
import { openApp } from '#/testing/openApp';

test('later pages are appended until the server has no more, and the list stays', async () => {
  const pages = [
    { result: [{ id: 1, name: 'Dairy', address: '4, Canal Road', city: 'Meghpada', state: 'Gujarat', status: '' }] },
    { result: [{ id: 2, name: 'Hostel', address: null, city: 'Nilasar', state: null, status: 'Assigned' }] },
    { msg: 'No Record found.', result: [{ id: 0, name: 'Nothing' }] },
  ];
  const app = await openApp({
    as: 'pro',
    at: 'ExternalProjects',
    answers: { externalProjectList: ({ fields }) => ok(pages[Number(fields.page) - 1]) },
  });
  await app.scrollToEnd('Dairy');
  await app.scrollToEnd('Hostel');
  await app.sent('externalProjectList', 3);
  await app.scrollToEnd('Hostel');
  for (const text of ['4, Canal Road, Meghpada Gujarat', '-', 'Nilasar']) await app.sees(text);
  await app.seesNot('Nothing');
  expect(await app.sent('externalProjectList')).toEqual([{ page: '1' }, { page: '2' }, { page: '3' }]);
});
