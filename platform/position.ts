import { Accuracy, getCurrentPositionAsync, requestForegroundPermissionsAsync } from 'expo-location';
import { keepPosition, type Position } from './lastPosition';

export type { Position } from './lastPosition';

/** Why there's no position: the user said no, or the device found none in time. */
export type NoPosition = 'denied' | 'unavailable';

/** Where the device is now, with high accuracy. Asks for the permission itself. */
export async function position({ timeLimit = 15_000 } = {}): Promise<Position | NoPosition> {
  const { granted } = await requestForegroundPermissionsAsync();
  if (!granted) return 'denied';
  let stopWaiting = () => {};
  const tooLate = new Promise<undefined>(done => {
    const timer = setTimeout(done, timeLimit);
    stopWaiting = () => clearTimeout(timer);
  });
  // It fails where location is switched off.
  const fix = getCurrentPositionAsync({ accuracy: Accuracy.Highest }).catch(() => undefined);
  const found = await Promise.race([fix, tooLate]);
  stopWaiting();
  if (!found) return 'unavailable';
  const { latitude, longitude, accuracy } = found.coords;
  return keepPosition({ latitude, longitude, accuracy: accuracy ?? 0 });
}
