import { useRef } from 'react';
import { reasonOf } from '#/core/api/tell';
import { geocode } from '#/core/geo/mapSearch';
import { noPosition } from '#/core/geo/noPosition';
import { position } from '#/platform/position';

/** A position with its own address, as a mark sends them. */
type Whereabouts = { latitude: string; longitude: string; address: string };

/** A place with the time at which it was found, or the problem. */
type Reading = { here?: Whereabouts; foundAt?: number; problem?: string };

const NO_ADDRESS = 'The address of your location could not be found.';
const STANDS_IN = 2 * 60_000; // after that the user may be somewhere else

async function read(): Promise<Reading> {
  const place = await position({ precise: true });
  if (typeof place === 'string') return { problem: noPosition[place] };
  const foundAt = Date.now();
  const outcome = await geocode(place);
  if (outcome.kind !== 'ok') return { problem: reasonOf(outcome, { failed: NO_ADDRESS }) ?? NO_ADDRESS };
  const address = outcome.reply?.formatted_address;
  if (!address) return { problem: NO_ADDRESS };
  return { here: { latitude: String(place.latitude), longitude: String(place.longitude), address }, foundAt };
}

const isRecent = ({ foundAt = 0 }: Reading) => Date.now() - foundAt <= STANDS_IN;

/** Gives the way to ask where the device is now. Only when it finds no position does a recent reading stand in. */
export function useWhereabouts() {
  const last = useRef<Reading>({});
  const readings = useRef(0);

  return async function getCurrentLocation(): Promise<Reading> {
    const number = ++readings.current;
    const reading = await read();
    if (reading.problem === noPosition.unavailable) return isRecent(last.current) ? last.current : reading;
    if (number === readings.current) last.current = reading;
    return reading;
  };
}
