import { dropKept, keptBefore } from '#/platform/keptFiles';
import { openDatabase } from './database';
import { dropOldAttachments } from './oldAttachments';

test('an old attachment goes, unless a row still waits with it', async () => {
  const connection = await openDatabase();
  await connection.execAsync('CREATE TABLE waiting (id INTEGER, media_path TEXT)');
  await connection.runAsync(
    'INSERT INTO waiting VALUES (?, ?)',
    1,
    '{"uri":"file:///documents/attachments/6f1c/roof.jpg"}',
  );
  jest.mocked(keptBefore).mockReturnValue(['6f1c', '77ab']);
  await dropOldAttachments();
  expect(jest.mocked(dropKept).mock.calls).toEqual([['77ab']]);
});
