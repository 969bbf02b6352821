import { sharedValue } from './sharedValue';

export type Position = { latitude: number; longitude: number; accuracy: number };

// Where the device was when someone last asked: every map that is open shows it.
const last = sharedValue<Position | undefined>(undefined);

export function keepPosition(position: Position) {
  last.set(position);
  return position;
}

export const useLastPosition = last.useValue;
