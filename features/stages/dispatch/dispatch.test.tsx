import { waitFor } from '@testing-library/react-native';
import { downloadDocument } from '#/platform/files/documents';
import { openApp } from '#/testing/openApp';

test('the material comes in pages, an opened row stays open, and the revisions give their documents', async () => {
  const app = await openApp({ as: 'pro', at: ['MaterialDispatch', { PROJECT_ID: 4711 }] });
  await app.sees('PV Module');
  await app.seesNot('TotalBox');
  await app.press('Serial No.: 1');
  await app.scrollToEnd('PV Module');
  await app.sent('procurementlist', 2);
  await app.pull();
  expect((await app.sent('procurementlist', 3)).map(Object.values)).toEqual([
    ['4711', '1'],
    ['4711', '2'],
    ['4711', '1'],
  ]);
  await app.sees('Handle upright, glass side in');

  await app.press('Revisions');
  await app.press('Gate Pass');
  await waitFor(() =>
    expect(downloadDocument).toHaveBeenCalledWith(expect.any(String), 'Gate pass 4711.pdf', expect.anything()),
  );
});
