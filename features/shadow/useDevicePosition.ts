import { useEffect, useState } from 'react';
import type { Place } from '#/platform/map/projection';
import { position } from '#/platform/position';

/** Where the device is, asked for once. It may take a minute, or stay unknown. */
export function useDevicePosition() {
  const [found, setFound] = useState<Place>();
  useEffect(() => {
    void position({ timeLimit: 60_000 }).then(here => {
      if (typeof here !== 'string') setFound({ latitude: here.latitude, longitude: here.longitude });
    });
  }, []);
  return found;
}
