import { refused } from '#/sandbox/engine/answers';
import { dayOfNextMonth, pickDay } from '#/testing/calendarDays';
import { openApp } from '#/testing/openApp';

const firstPage = {
  route_name: '',
  length: '10',
  page: '1',
  created_by: '',
  route_date: '',
  status: '',
  from_date: '',
  to_date: '',
};

test('search and filter go with each request; a pull drops only the search, "Clear" alone nothing', async () => {
  const app = await openApp({ as: 'pro', at: 'MyRoutesList' });
  await app.sees('IN PROGRESS');
  await app.sees('2/4');
  await app.press('Filter');
  await app.choose('Route Status', 'Completed');
  await pickDay(app, 'To Date', 9);
  await app.press('Apply');
  await app.seesNot('IN PROGRESS');
  await app.scrollToEnd('Service round 10');
  await app.sent('routelisting', 3);
  await app.type('Search Here', 'meter');
  await app.seesNot('Service round 10');
  await app.sees(/^Meter readings/);
  await app.pull();
  await app.sees('Service round 10');

  await app.press('Filter');
  await app.holds('Route Status', 'Completed');
  await app.press('Clear');
  await app.holds('Route Status', '');
  await app.press('Apply');
  await app.sees('IN PROGRESS');

  const completed = { ...firstPage, status: '3', to_date: dayOfNextMonth(9) };
  expect((await app.sent('routelisting')).map(Object.entries)).toEqual(
    [
      firstPage,
      completed,
      { ...completed, page: '2' },
      { ...completed, route_name: 'meter' },
      completed,
      firstPage,
    ].map(Object.entries),
  );
});

test('a route leaves the list only when the user and the server have agreed', async () => {
  const app = await openApp({ as: 'pro', at: 'MyRoutesList' });
  const deleteAnswering = async (answer: string) => {
    await app.fromMenu('Sundarvel homes', 'Delete');
    await app.press(answer);
  };
  await deleteAnswering('No');
  app.answer('deleteRoute', refused('Not yours.'), { once: true });
  await deleteAnswering('Yes');
  await app.sees('Not yours.');
  await deleteAnswering('Yes');
  await app.sees('Service round 10');
  await app.seesNot('Sundarvel homes');
  expect(await app.sent('deleteRoute')).toEqual([{ route_id: '313' }, { route_id: '313' }]);
});

test('missing parameters are told, and once they are there a route gets their reasons', async () => {
  const app = await openApp({ as: 'pro', at: 'MyRoutesList', answers: { getrouteparameters: 'fail' } });
  await app.sees('Sundarvel homes');
  app.answer('getrouteparameters');
  await app.press('Try again');
  await app.seesNot('Try again');
  await app.press('Ratankosh and back');
  await app.press('Edit Navrang Textiles');
  await app.holds('Reason', 'Work done');
});

test('one "Try again" brings both the routes and their choices', async () => {
  const app = await openApp({
    as: 'pro',
    at: 'MyRoutesList',
    answers: { routelisting: 'fail', getrouteparameters: 'fail' },
  });
  await app.sees('Something went wrong');
  app.answer('routelisting');
  app.answer('getrouteparameters');
  await app.press('Try again');
  await app.sees('Sundarvel homes');
  await app.seesNot('Something went wrong');
});
