import { waitFor } from '@testing-library/react-native';
import { downloadDocument } from '#/platform/files/documents';
import { refused } from '#/sandbox/engine/answers';
import { type Entry, openApp } from '#/testing/openApp';
import { whereItLeads } from '#/testing/whereItLeads';

const at: Entry = ['Comments', { projectId: 4711 }];

test("only other people's messages bear a name; pictures and documents open each in their way", async () => {
  const app = await openApp({ as: 'customer', at });
  await app.sees('Arjun Deshmane');
  await app.seesNot('Meera Raghunathan');
  expect(await whereItLeads(() => app.press('Open Terrace.JPG'))).toEqual([
    'ImageViewer',
    { imageList: [expect.stringMatching(/Terrace\.JPG$/)], index: 0 },
  ]);
  await app.press('Open Challan #12.PDF');
  expect(downloadDocument).toHaveBeenCalledWith(expect.any(String), 'Challan _12.PDF', expect.anything());
});

test('a message that is refused stays in the box with its file, and then goes out as typed', async () => {
  const app = await openApp({ as: 'pro', at });
  await app.attach('Attach', { name: 'Wiring diagram.docx', size: 20_000_000 });
  await app.sees('Wiring dia... .ocx');
  await app.type('Type a message', '  ');
  await app.press('Send');
  await app.press('Attach');
  expect(app.offers('Gallery')).toBe(false);
  expect(app.calls('SendMessage')).toEqual([]);

  app.answer('SendMessage', refused('The chat is closed.'), { once: true });
  await app.type('Type a message', ' As built ');
  await app.press('Send');
  await app.sees('The chat is closed.');
  await app.press('Send');
  await app.sees('As built');
  await app.holds('Type a message', '');
  await app.seesNot('Wiring dia... .ocx');
  expect(app.calls('SendMessage')[1]).toMatchObject({
    fields: { proj_id: '4711', message: ' As built ' },
    files: { file: [{ name: 'Wiring diagram.docx' }] },
  });
});

test('the first message can be written under a refusal, and a removed photo is not sent', async () => {
  const answers = { ShowSendMessages: refused('No comments yet.') };
  const app = await openApp({ as: 'pro', at: ['Comments', { projectId: 4717 }], answers });
  await app.sees('No data found');
  app.answer('ShowSendMessages');
  await app.attach('Attach', 'roof.jpg');
  await app.press('Remove roof.jpg');
  await app.type('Type a message', 'Welcome');
  await app.press('Send');
  await app.sees('Welcome');
  await waitFor(() => expect(app.offers('Try again')).toBe(false));
  expect(app.calls('SendMessage')[0]!.files).toEqual({});
});

test('someone who may only read gets no box', async () => {
  const app = await openApp({ as: 'pro', at: ['Comments', { projectId: 4711, permissions: { CANREAD: 1 } }] });
  await app.sees('The tank is moved.');
  expect(app.offers('Send')).toBe(false);
});
