import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Camera } from 'expo-camera';
import { openApp } from '#/testing/openApp';
import { scanCode } from '#/testing/scanCode';

const PASSED = 'This serial number has passed inspection.';

const openModules = () =>
  openApp({
    as: 'pro',
    at: ['SerialNumberScreen', { projectId: '4711', milestoneId: '71', pvSerialNumberTittle: 'PV Module Sr No' }],
  });

test('a scanned serial is checked, saved for its line and then stands in the list', async () => {
  const app = await openApp({
    as: 'pro',
    at: ['ExecutionScreen', { projectId: 4711, activeFragment: 'Documentation' }],
  });
  await app.press('Sonnara');
  await app.press('Tap to Scan Barcode');
  expect(app.offers('Add serial number')).toBe(false);
  await scanCode('SNR550-260115');
  await app.sees(PASSED);
  await app.press('Save');
  await waitFor(() => expect(screen.getAllByLabelText('Inspected')).toHaveLength(2));

  expect(app.screens()).toEqual(['ExecutionScreen', 'SerialNumberScreen']);
  expect(screen.getAllByLabelText('Not inspected')).toHaveLength(1);
  expect(await app.sent('getInspectionMsg')).toEqual([{ barcode_number: 'SNR550-260115', milestone_id: '71' }]);
  expect((await app.sent('addBarcode')).map(Object.entries)).toEqual([
    Object.entries({ project_id: '4711', other_text: '', barcode_number: 'SNR550-260115', milestone_id: '71' }),
  ]);
});

test('the message of a former serial is gone when the next is checked, also when that fails', async () => {
  const app = await openModules();
  await app.press('Tap to Scan Barcode');
  await scanCode('SNR550-1');
  await app.sees(PASSED);

  app.answer('getInspectionMsg', 'fail', { once: true });
  await app.press('Scan');
  await scanCode('X-2');
  await app.sees('Try again');
  await app.seesNot(PASSED);
  await app.press('Try again');
  await app.sees('This serial number has not been inspected.');
});

test('without a camera a serial is typed, and a refused one stays', async () => {
  jest.mocked(Camera.requestCameraPermissionsAsync).mockResolvedValueOnce({ granted: false } as never);
  const app = await openModules();
  await app.press('Tap to Scan Barcode');
  await app.sees(/The camera cannot be used/);
  await app.press('Type it instead');
  await app.type('Serial Number', 'SNR550-260114');
  await act(async () => void fireEvent(screen.getByLabelText('Serial Number'), 'blur'));
  await app.sees(PASSED);
  await app.press('Save');
  await app.sees('This serial number has been saved already.');
  await app.holds('Serial Number', 'SNR550-260114');
});

test('another item needs a serial or a photo, is not checked, and is found among the saved ones', async () => {
  const app = await openApp({
    as: 'pro',
    at: ['SerialNumberScreen', { projectId: '4711', othersSerialNumberTittle: 'Others Serial Number.' }],
  });
  await app.press('Add serial number');
  await app.type('Serial Number', ' ');
  await app.press('Save');
  await app.sees('Please enter a serial number or upload an image.');
  await app.press('OK');

  await app.press('Scan');
  await scanCode('DCDB-12');
  await app.type('Other text', 'By the stairs');
  await app.attach('Select Image', 'label.jpg');
  await app.press('Save');
  await app.sees('DCDB-12');
  await waitFor(() => expect(app.screens()).toEqual(['SerialNumberScreen']));
  const [{ fields, files }] = app.calls('addBarcode') as [ReturnType<typeof app.calls>[0]];
  expect(Object.entries(fields)).toEqual(
    Object.entries({ project_id: '4711', other_text: 'By the stairs', serial_number: 'DCDB-12', barcode_type: '2' }),
  );
  expect([Object.keys(files), app.calls('getInspectionMsg')]).toEqual([['serial_photo'], []]);
  expect((await app.sent('getSerialNumberListing'))[0]).toEqual({ project_id: '4711' });

  await app.choose('Add serial number', 'Scanned Barcode');
  await app.press('Other');
  await app.sees('DCDB-12');
  await app.seesNot('SNR550-260114');
});

test('who may only read scans nothing, and still finds the saved serials', async () => {
  const app = await openApp({
    as: 'pro',
    at: ['ExecutionScreen', { projectId: 4711, activeFragment: 'Documentation', permissions: { CANREAD: 1 } }],
  });
  await app.press('Others Serial Number');
  await app.sees('ACDB-7731');
  expect(['Tap to Scan Barcode', 'Add serial number'].filter(app.offers)).toEqual([]);
  await app.choose('Scanned Barcode', 'Module');
  await app.sees('SNR550-260114');
});
