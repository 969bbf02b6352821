/*
 * Opens the project facts screen against prepared answers and checks its placeholder, its map link
 * and its retry, then checks linkIn alone on a text without markup.
 */
import { Linking } from 'react-native';
import { openApp } from '#/testing/openApp';
import { linkIn } from './linkIn';

test("a project's facts are shown as the server names them, and its place opens outside the app", async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const app = await openApp({
    as: 'pro',
    at: ['ProjectInformation', { projectId: 4711 }],
    answers: {
      projectInformation: {
        type: 'ok',
        result: [
          { key: 'Consumer No.', text: '' },
          { key: 'Geo Location', text: '<a href="https://maps.example/?q=12.3, 76.6" target="_blank"> Open map </a>' },
        ],
      },
    },
  });
  await app.sees('Consumer No.');
  await app.sees('-');
  await app.press('Open map');
  // The space inside the address is gone: "q=12.3, 76.6" in the markup is opened as "q=12.3,76.6".
  expect(open).toHaveBeenCalledWith('https://maps.example/?q=12.3,76.6');
  expect(await app.sent('projectInformation')).toEqual([{ project_id: '4711' }]);
});

test('facts that could not be loaded can be asked for again', async () => {
  const app = await openApp({
    as: 'pro',
    at: ['ProjectInformation', { projectId: 4711 }],
    answers: { projectInformation: 'offline' },
  });
  // Naming the operation without an answer ends the offline state, so the facts seen after the
  // retry come from the sandbox's own data.
  app.answer('projectInformation');
  await app.press('Try again');
  await app.sees('Geo Location');
});

// The label is trimmed, and the undefined url is what keeps such a text from reacting to a press.
test('a text without a link stays a text', () =>
  expect(linkIn(' 12.3, 76.6 ')).toEqual({ url: undefined, label: '12.3, 76.6' }));
