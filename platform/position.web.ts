import { keepPosition, type Position } from './lastPosition';
import type { NoPosition } from './position';

export function position({ timeLimit = 15_000 } = {}): Promise<Position | NoPosition> {
  return new Promise(done => {
    if (!navigator.geolocation) return done('unavailable');
    setTimeout(() => done('unavailable'), timeLimit); // the browser's own limit doesn't count while it asks for the permission
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude, accuracy } }) => done(keepPosition({ latitude, longitude, accuracy })),
      error => done(error.code === error.PERMISSION_DENIED ? 'denied' : 'unavailable'),
      { enableHighAccuracy: true, timeout: timeLimit, maximumAge: 0 },
    );
  });
}
