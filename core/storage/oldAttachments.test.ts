import { dropKept, keptBefore } from '#/platform/files/keptFiles';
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

test('an installation photo goes once it is uploaded, although its row stays', async () => {
  const connection = await openDatabase();
  await connection.execAsync(`
    CREATE TABLE execution_documentation_media (media_path TEXT, is_sync TEXT);
    INSERT INTO execution_documentation_media VALUES ('attachments/a1/roof.jpg', '0'), ('attachments/b2/roof.jpg', '2');
  `);
  jest.mocked(dropKept).mockClear();
  jest.mocked(keptBefore).mockReturnValue(['a1', 'b2']);
  await dropOldAttachments();
  expect(jest.mocked(dropKept).mock.calls).toEqual([['b2']]);
});
