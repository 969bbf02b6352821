import { keepPosition, type Position } from './lastPosition';
import type { NoPosition } from './position';

export function position({ timeLimit = 15_000 } = {}): Promise<Position | NoPosition> {
  return new Promise(done => {
    if (!navigator.geolocation) return done('unavailable');
    // The browser's own limit doesn't count while it asks for the permission.
    setTimeout(() => done('unavailable'), timeLimit);
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude, accuracy } }) => done(keepPosition({ latitude, longitude, accuracy })),
      error => done(error.code === error.PERMISSION_DENIED ? 'denied' : 'unavailable'),
      { enableHighAccuracy: true, timeout: timeLimit, maximumAge: 0 },
    );
  });
}
