import { act, screen } from '@testing-library/react-native';
import { store } from '#/core/store/store';
import { downloadDocument, viewDocument, writeDocument } from '#/platform/files/documents';
import { workbook } from '#/sandbox/engine/answers';
import { openApp } from '#/testing/openApp';
import { copyToSend, downloadReport, openFile, viewFile } from './documents';
import { fileOnServer, isStored } from './fileRecord';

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
  app.answer('downloadDPR', () => ({ bytes: 'Out of memory', contentType: 'text/plain' }));
  await act(() => downloadReport('downloadDPR', { proj_id: '7' }, 'DPR_report_7.pdf'));
  await app.sees('Unable to open the document.');
  await app.press('OK');
  expect(writeDocument).not.toHaveBeenCalled();
});

test.each([
  ['a workbook', workbook([['Name'], ['Asha & Sons']]).bytes, undefined],
  ['a workbook that is a table', '<html><body><table><tr><td>Asha</td></tr></table>', undefined],
  ['an error page', '\n<!DOCTYPE html><html><body>Something is wrong here.</body></html>', 'Something went wrong'],
  ['an error in a table', '<br /><table><tr><th>Fatal error</th></tr></table>', 'Something went wrong'],
  ['a refusal after a line break', '\ufeff\r\n{"type":"error","msg":"No enquiries."}', 'No enquiries.'],
  ['nothing', '', 'Something went wrong'],
])('%s comes as an Excel report', async (_, bytes, problem) => {
  const app = await openAnywhere();
  app.answer('downloadDPR', () => ({ bytes, contentType: 'text/html' }));
  await act(() => downloadReport('downloadDPR', { proj_id: '7' }, 'enquiries.xls'));
  expect(store.getState().toast.message ?? undefined).toBe(problem);
  expect(writeDocument).toHaveBeenCalledTimes(problem ? 0 : 1);
});

test.each([
  ['50% of%20roof [2].pdf?v=a%2Fb', '50%25%20of%20roof%20%5B2%5D.pdf?v=a%2Fb', '50% of roof _2_.pdf'],
  ['Bill #3.pdf', 'Bill%20%233.pdf', 'Bill _3.pdf'],
  ['bill.pdf#page=2', 'bill.pdf', 'bill.pdf'],
  ['..%2F..%2Fapp.db', '..%2F..%2Fapp.db', '_.._app.db'],
])('%s is fetched whole and kept under a plain name', async (given, asked, name) => {
  await openAnywhere();
  await act(() => viewFile(`https://files.example/${given}`));
  expect(downloadDocument).toHaveBeenCalledWith(`https://files.example/${asked}`, name, expect.anything());
});

test.each(['javascript:alert(1)//a.pdf', 'file:///data/app.db', '/data/photo.jpg'])(
  '%s of the server is not opened',
  async text => {
    const app = await openAnywhere();
    await act(() => viewFile(fileOnServer(text)));
    await app.sees('Unable to open the document.');
    await app.press('OK');
    expect(viewDocument).not.toHaveBeenCalled();
    expect(app.screens()).not.toContain('ImageViewer');
  },
);

test('a picture opens among the pictures of its list', async () => {
  await openAnywhere();
  const list = ['a.gif', 'plan.dwg', 'south side.JPG?v=2'].map(name => `https://files.example/${name}`);
  await act(() => viewFile(list[2], [null, ...list]));
  expect(await screen.findByLabelText('Picture 2 of 2')).toBeTruthy();
});

test('a document that cannot be fetched or opened ends in the alert, with the overlay gone', async () => {
  const app = await openAnywhere();
  jest.mocked(downloadDocument).mockRejectedValueOnce(new Error('404'));
  await act(() => openFile('https://files.example/docs/bill.pdf?v=2'));
  expect(downloadDocument).toHaveBeenCalledWith(
    'https://files.example/docs/bill.pdf?v=2',
    'bill.pdf',
    expect.anything(),
  );
  await app.sees('Unable to open the document.');
  expect(store.getState().loading.isLoading).toBe(false);
  await app.press('OK');
  await app.seesNot('Unable to open the document.');

  jest.mocked(viewDocument).mockRejectedValueOnce(new Error('no app for it'));
  await act(() => openFile({ uri: 'file:///documents/bill.pdf', name: 'bill.pdf', size: 1, type: 'application/pdf' }));
  expect(viewDocument).toHaveBeenCalledWith('file:///documents/bill.pdf', 'application/pdf');
  await app.sees('Unable to open the document.');
});

test('a stored file is fetched to be sent again; one that cannot be had is left out', async () => {
  const photo = fileOnServer('https://files.example/roof.jpg');
  const copy = await copyToSend(photo);
  expect([copy?.name, isStored(copy!)]).toEqual(['roof.jpg', false]);
  jest.mocked(downloadDocument).mockRejectedValueOnce(new Error('404'));
  expect(await copyToSend(photo)).toBeUndefined();
  expect(await copyToSend(fileOnServer('file:///data/app.db'))).toBeUndefined();
});
