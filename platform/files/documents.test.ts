import { File } from 'expo-file-system';
import { downloadDocument } from './documents';

jest.unmock('./documents');
jest.mock('expo-file-system', () => ({
  Paths: {},
  File: class {
    static createDownloadTask: unknown = jest.fn(() => ({ downloadAsync: () => new Promise(() => {}) }));
  },
}));

test('"Cancel" ends the wait for a document on Android, though the download never answers', async () => {
  const cancel = new AbortController();
  const { signal } = cancel;
  const download = downloadDocument('https://files.example/bill.pdf', 'bill.pdf', { signal, isWanted: () => true });
  cancel.abort();
  await expect(download).rejects.toThrow(/cancelled/);
  expect(File.createDownloadTask).toHaveBeenCalledWith('https://files.example/bill.pdf', expect.any(File), { signal });
});
