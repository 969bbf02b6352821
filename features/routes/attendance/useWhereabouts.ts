import { useRef } from 'react';
import { reasonOf } from '#/core/api/tell';
import { geocode } from '#/core/geo/mapSearch';
import { noPosition } from '#/core/geo/noPosition';
import { position } from '#/platform/position';

/** A position with its own address, as a mark sends them. */
type Whereabouts = { latitude: string; longitude: string; address: string };

/** One of the two. */
type Reading = { here?: Whereabouts; problem?: string };

const NO_ADDRESS = 'The address of your location could not be found.';

async function read(): Promise<Reading> {
  const place = await position();
  if (typeof place === 'string') return { problem: noPosition[place] };
  const outcome = await geocode(place);
  if (outcome.kind !== 'ok') return { problem: reasonOf(outcome, { failed: NO_ADDRESS }) ?? NO_ADDRESS };
  const address = outcome.reply?.formatted_address;
  if (!address) return { problem: NO_ADDRESS };
  return { here: { latitude: String(place.latitude), longitude: String(place.longitude), address } };
}

/** Gives the way to ask where the device is now. Only when it finds no position does the last reading stand in. */
export function useWhereabouts() {
  const last = useRef<Whereabouts>(undefined);
  const readings = useRef(0);

  return async function getCurrentLocation(): Promise<Reading> {
    const number = ++readings.current;
    const reading = await read();
    if (reading.problem === noPosition.unavailable) return last.current ? { here: last.current } : reading;
    if (number === readings.current) last.current = reading.here;
    return reading;
  };
}
