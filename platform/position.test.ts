import { getCurrentPositionAsync, hasServicesEnabledAsync, requestForegroundPermissionsAsync } from 'expo-location';
import { position } from './position';

jest.unmock('./position');
jest.mock('expo-location', () => ({
  Accuracy: {},
  requestForegroundPermissionsAsync: jest.fn(),
  hasServicesEnabledAsync: jest.fn(),
  getCurrentPositionAsync: jest.fn(async () => ({ coords: { latitude: 22.7, longitude: 71.8, accuracy: 9 } })),
}));

const found = { latitude: 22.7, longitude: 71.8, accuracy: 9 };

test.each([
  [{ granted: true, android: { accuracy: 'fine' } }, found, found],
  [{ granted: true, ios: { accuracy: 'full' } }, found, found],
  [{ granted: true, android: { accuracy: 'coarse' } }, found, 'rough'],
  [{ granted: true, ios: { accuracy: 'reduced' } }, found, 'rough'],
  [{ granted: false, ios: { accuracy: 'reduced' } }, 'denied', 'denied'],
])('what the permission %j gives a map, and a record', async (permission, forMap, forRecord) => {
  jest.mocked(requestForegroundPermissionsAsync).mockResolvedValue(permission as never);
  expect([await position(), await position({ precise: true })]).toEqual([forMap, forRecord]);
});

test.each([
  ['SETTINGS_UNSATISFIED', true, found, [undefined, false]],
  ['SETTINGS_UNSATISFIED', false, 'unavailable', [undefined]],
  ['REQUEST_REJECTED', true, 'unavailable', [undefined]],
])(
  "only who declines Google's service is looked for without it: %s, satellites %s",
  async (why, hasOthers, here, asked) => {
    jest.mocked(requestForegroundPermissionsAsync).mockResolvedValue({ granted: true } as never);
    jest.mocked(hasServicesEnabledAsync).mockResolvedValue(hasOthers);
    const ask = jest.mocked(getCurrentPositionAsync).mockClear();
    ask.mockRejectedValueOnce(Object.assign(new Error(), { code: `ERR_LOCATION_${why}` }));
    expect(await position()).toEqual(here);
    expect(ask.mock.calls.map(([options]) => options!.mayShowUserSettingsDialog)).toEqual(asked);
  },
);

test('the time limit holds for both questions together', async () => {
  jest.mocked(requestForegroundPermissionsAsync).mockResolvedValue({ granted: true } as never);
  jest.mocked(hasServicesEnabledAsync).mockResolvedValue(true);
  jest
    .mocked(getCurrentPositionAsync)
    .mockRejectedValueOnce(Object.assign(new Error(), { code: 'ERR_LOCATION_SETTINGS_UNSATISFIED' }))
    .mockReturnValueOnce(new Promise(() => {}));
  expect(await position({ timeLimit: 20 })).toBe('unavailable');
});
