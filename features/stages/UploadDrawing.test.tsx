import { screen, waitFor } from '@testing-library/react-native';
import { navigationRef } from '#/core/navigation/navigation';
import { refused } from '#/sandbox/engine/answers';
import { openApp } from '#/testing/openApp';

const open = () => openApp({ as: 'pro', at: ['UploadDrawing', { PROJECT_ID: 4711 }] });
const waiting = () => screen.queryAllByLabelText('Not uploaded yet').length;

test('a refused file waits on, and it alone is sent again', async () => {
  const app = await open();
  await app.attach('Add drawing', 'east.jpg', 'west.jpg');
  await app.sees('Drawings/Documents Uploaded: 4/10');
  app.answer('savedrawingphoto', refused('Too dark.'), { once: true });
  await app.press('Upload');
  await app.sees('Too dark.');
  await waitFor(() => expect([screen.queryAllByLabelText('Uploaded').length, waiting()]).toEqual([3, 1]));

  await app.press('Upload');
  await app.seesNot('Upload');
  expect(app.calls('savedrawingphoto').map(({ files }) => files.photo![0]!.name)).toEqual([
    'east.jpg',
    'west.jpg',
    'east.jpg',
  ]);
  await app.sees('Drawings/Documents Uploaded: 4/10');
});

test('a cross deletes at once, and a waiting file outlasts the reload', async () => {
  const app = await open();
  await app.attach('Add drawing', 'notes.docx');
  await app.press('Delete Roof layout.JPG');
  await app.sent('getdrawingphoto', 2);
  await app.sees('Drawings/Documents Uploaded: 2/10');

  await app.press('Delete notes.docx');
  await app.press('Upload');
  await app.sees('No files selected to upload');
  expect(await app.sent('deletedrawingphoto')).toEqual([{ proj_id: '4711', photo_id: '2' }]);
});

test('a picture opens among the pictures alone', async () => {
  const app = await open();
  await app.attach('Add drawing', 'east.jpg');
  await app.press('Open east.jpg');
  expect(navigationRef.getCurrentRoute()!.params).toEqual({
    imageList: [expect.stringMatching(/Roof layout\.JPG$/), expect.stringMatching(/east\.jpg$/)],
    index: 1,
  });
});
