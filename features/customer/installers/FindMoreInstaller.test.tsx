/*
 * Covers the installer list in its plain and its selecting form, and the rating on the thank-you
 * screen. The route's isFrom picks the form: 0 and 1 just list, while 2 adds ticks and the query
 * button.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { refused } from '#/sandbox/engine/answers';
import { openApp } from '#/testing/openApp';

const SEND = 'Send Query..Get Quotes!';

// Each row gives the route, the operation it must call, the exact fields and whether a search is
// offered. Neither may show the query button or a checkbox.
test.each([
  [{ isFrom: 0 }, 'getInstallerList', { page: '1' }, true],
  [{ isFrom: 1, projectId: 4711 }, 'getprojectinstallers', { page: '1', proj_id: '4711' }, false],
] as const)('%j only lists', async (params, operation, fields, searches) => {
  const app = await openApp({ as: 'customer', at: ['FindMoreInstaller', params] });
  await app.sees('Sunvale Rooftop Energy');
  expect(await app.sent(operation)).toEqual([fields]);
  expect([app.offers('Search Here'), app.offers(SEND)]).toEqual([searches, false]);
  expect(screen.queryAllByRole('checkbox')).toEqual([]);
});

test('ticks outlast a search and a pull, and the query goes to all of them in their order', async () => {
  const app = await openApp({ as: 'customer', at: ['FindMoreInstaller', { isFrom: 2, projectId: 4711 }] });
  await app.press(SEND);
  await app.sees('Please select at least one installer');
  // Kiranpath is pressed twice and ends up unticked, which leaves Tejomay. Mihiraj and then
  // Kiranpath are added later, so three ids are expected in the query.
  for (const name of ['Kiranpath Renewables', 'Tejomay Power Systems', 'Kiranpath Renewables']) await app.press(name);

  await app.type('Search Here', 'Mihi');
  await app.press('Mihiraj Sun Systems');
  await app.type('Search Here', '');
  await app.sees('Sunvale Rooftop Energy'); // only the search knows the project's own installer
  await app.pull();
  await app.seesNot('Sunvale Rooftop Energy');
  await app.press('Kiranpath Renewables');

  app.answer('sendquery', refused('Three a day at most.'), { once: true });
  await app.press(SEND);
  await app.sees('Three a day at most.');
  await app.press(SEND);
  await app.sees('Your Installer will contact you shortly');
  expect((await app.sent('sendquery', 2))[1]).toEqual({ installer_id: '10,18,9', proj_id: '4711' });
  // Emptying the search box asks this operation again with an empty text, hence the double bar.
  // The pull adds no third request to it.
  expect((await app.sent('installers', 2)).map(fields => Object.values(fields).join('|'))).toEqual([
    '1|Mihi|4711',
    '1||4711',
  ]);
});

// The press without feedback sends nothing, so two requests are expected in the end. The first
// carries 3.5, the rating before any touch.
test('a rating needs a feedback, goes out in halves and closes everything above the first screen', async () => {
  const app = await openApp({ as: 'customer', at: { stack: ['Faq', 'FindInstaller', 'ThankYou'] } });
  await app.press('Rate Us');
  await app.sees('please enter feed back');
  await app.type('FeedBack', 'Quick');
  app.answer('save_installer_rating', refused('Not saved.'), { once: true });
  await app.press('Rate Us');
  await app.sees('Not saved.');

  // Positions count in stars of 44 points and round to the nearest half: 3.2 doubles to 6.4,
  // rounds to 6 and gives 3, while 3.25 doubles to 6.5, rounds up to 7 and gives 3.5. A touch at 7
  // is held at 5.
  for (const [touched, rating] of [
    [3.2, '3'],
    [3.25, '3.5'],
    [7, '5'],
    [3.75, '4'],
  ] as const) {
    fireEvent(screen.getByLabelText('Rating'), 'responderRelease', { nativeEvent: { locationX: touched * 44 } });
    await app.holds('Rating', rating);
  }
  await app.press('Rate Us');
  await app.sees('success');
  expect(app.screens()).toEqual(['Faq']);
  expect(await app.sent('save_installer_rating', 2)).toEqual([
    { rate: '3.5', comment: 'Quick' },
    { rate: '4', comment: 'Quick' },
  ]);
});
