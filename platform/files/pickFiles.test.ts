import { launchCameraAsync } from 'expo-image-picker';
import { Asset } from 'expo-media-library';
import { PermissionsAndroid, Platform } from 'react-native';
import { sheetHasClosed } from '#/platform/sheetHasClosed';
import { mayPickFiles, takeWithCamera } from './pickFiles';

jest.unmock('./pickFiles');
jest.mock('expo-image-picker', () => ({ launchCameraAsync: jest.fn() }));
jest.mock('expo-media-library', () => ({ Asset: { create: jest.fn() }, requestPermissionsAsync: jest.fn() }));
jest.mock('#/platform/sheetHasClosed', () => ({ sheetHasClosed: jest.fn() }));

test.each([
  [['CAMERA', 'READ_MEDIA_VISUAL_USER_SELECTED'], true],
  [['READ_MEDIA_VISUAL_USER_SELECTED'], false],
  [['CAMERA'], false],
])('Android 14 with %j lets files be picked without asking again: %p', async (allowed, enough) => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(34);
  jest.spyOn(PermissionsAndroid, 'check').mockImplementation(async name => allowed.includes(name.split('.').pop()!));
  const ask = jest
    .spyOn(PermissionsAndroid, 'requestMultiple')
    .mockClear()
    .mockResolvedValue({} as never);
  expect(await mayPickFiles()).toBe(enough);
  expect(ask).toHaveBeenCalledTimes(enough ? 0 : 1);
});

test.each([
  ['a photo', [{ uri: 'file:///cache/roof.jpg', fileSize: 9 }], [expect.objectContaining({ size: 9 })]],
  ['nothing', null, null],
])('the camera gives %s only when it has slid away, and the copy is made meanwhile', async (_what, assets, given) => {
  let slideAway = () => {};
  jest.mocked(sheetHasClosed).mockReturnValue(new Promise<void>(done => (slideAway = done)));
  jest.mocked(launchCameraAsync).mockResolvedValue({ assets, canceled: !assets } as never);
  const taken = jest.fn();
  const taking = takeWithCamera('photo').then(taken);
  await new Promise(done => setTimeout(done));
  expect([jest.mocked(Asset.create).mock.calls.length, taken.mock.calls.length]).toEqual([assets ? 1 : 0, 0]);
  slideAway();
  await taking;
  expect(taken).toHaveBeenCalledWith(given);
  jest.mocked(Asset.create).mockClear();
});
