import { Accuracy, getCurrentPositionAsync, requestForegroundPermissionsAsync } from 'expo-location';
import { keepPosition, type Position } from './lastPosition';

export type { Position } from './lastPosition';

/** Why there's no position: the user said no or allows only a rough one, or the device found none in time. */
export type NoPosition = 'denied' | 'rough' | 'unavailable';

/** Where the device is now. Asks for the permission itself. `precise` is for a position that goes on record. */
export async function position({ timeLimit = 15_000, precise = false } = {}): Promise<Position | NoPosition> {
  const { granted, android, ios } = await requestForegroundPermissionsAsync();
  if (!granted) return 'denied';
  // "Approximate" counts as granted too, and gives a place that is kilometres off.
  if (precise && (android?.accuracy === 'coarse' || ios?.accuracy === 'reduced')) return 'rough';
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
