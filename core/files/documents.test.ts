import { act } from '@testing-library/react-native';
import { setLoading, store } from '#/core/store/store';
import { downloadDocument, viewDocument, writeDocument } from '#/platform/documents';
import { openApp } from '#/testing/openApp';
import { downloadReport, openFile, openStoredFile } from './documents';

const openAnywhere = () => openApp({ at: 'CallSupprt' });

beforeEach(() => jest.clearAllMocks());

test('a report is kept under its name and opened', async () => {
  const app = await openAnywhere();
  app.answer('downloadDPR', () => ({ bytes: '%PDF-1.4', contentType: 'application/pdf' }));
  await act(() => downloadReport('downloadDPR', { proj_id: '7' }, 'DPR_report_7.pdf'));
  expect(writeDocument).toHaveBeenCalledWith('DPR_report_7.pdf', new TextEncoder().encode('%PDF-1.4'));
  expect(viewDocument).toHaveBeenCalledWith('file:///documents/DPR_report_7.pdf', 'application/pdf');
});

test('a refusal or an error page in place of a report writes nothing and says why', async () => {
  const app = await openAnywhere();
  app.answer('downloadDPR', { type: 'error', msg: 'The report is not ready.' });
  await act(() => downloadReport('downloadDPR', { proj_id: '7' }, 'DPR_report_7.pdf'));
  await app.sees('The report is not ready.');
  app.answer('downloadDPR', 'page');
  await act(() => downloadReport('downloadDPR', { proj_id: '7' }, 'DPR_report_7.pdf'));
  await app.sees('Unable to open the document.');
  await app.press('OK');
  expect(writeDocument).not.toHaveBeenCalled();
});

test('a document is fetched whatever signs its name has', async () => {
  await openAnywhere();
  await act(() => openStoredFile('https://files.example/50% of%20roof [2].pdf?v=a%2Fb'));
  expect(downloadDocument).toHaveBeenCalledWith(
    'https://files.example/50%25%20of%20roof%20%5B2%5D.pdf?v=a%2Fb',
    '50% of%20roof _2_.pdf',
  );
});

test('a document that cannot be fetched or opened ends in the alert, with the overlay gone', async () => {
  const app = await openAnywhere();
  jest.mocked(downloadDocument).mockRejectedValueOnce(new Error('404'));
  await act(() => openFile('https://files.example/docs/bill.pdf?v=2', store.dispatch, setLoading));
  expect(downloadDocument).toHaveBeenCalledWith('https://files.example/docs/bill.pdf?v=2', 'bill.pdf');
  await app.sees('Unable to open the document.');
  expect(store.getState().loading.isLoading).toBe(false);
  await app.press('OK');
  await app.seesNot('Unable to open the document.');

  jest.mocked(viewDocument).mockRejectedValueOnce(new Error('no app for it'));
  await act(() => openStoredFile('file:///documents/bill.pdf'));
  await app.sees('Unable to open the document.');
});
