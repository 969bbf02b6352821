import { PermissionsAndroid, Platform } from 'react-native';
import { mayPickFiles } from './pickFiles';

jest.unmock('./pickFiles');
jest.mock('expo-media-library', () => ({}));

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
