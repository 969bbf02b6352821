import { requestForegroundPermissionsAsync } from 'expo-location';
import { position } from './position';

jest.unmock('./position');
jest.mock('expo-location', () => ({
  Accuracy: {},
  requestForegroundPermissionsAsync: jest.fn(),
  getCurrentPositionAsync: async () => ({ coords: { latitude: 22.7, longitude: 71.8, accuracy: 9 } }),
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
