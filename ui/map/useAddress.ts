import { useRef, useState } from 'react';
import { reasonOf } from '#/core/api/tell';
import { type AddressRecord, addressRecordOf } from '#/core/geo/addressRecord';
import { geocode, NOT_LOOKED_UP } from '#/core/geo/mapSearch';
import { log } from '#/core/log';
import type { Place } from '#/platform/map/projection';

/** One of the three, or none before the first place is known. */
export type Address = { record?: AddressRecord; looking?: boolean; problem?: string };

/** The address of the place that was asked for last: a late answer for a former one is dropped. */
export function useAddress() {
  const [address, setAddress] = useState<Address>({});
  const newest = useRef<Place>(undefined);

  /** `device` is where the device is, as far as it's known. */
  async function fetchAddress(place: Place, device: Place | undefined) {
    newest.current = place;
    setAddress({ looking: true });
    const outcome = await geocode(place);
    if (newest.current !== place) return;
    if (outcome.kind === 'ok' && outcome.reply) return setAddress({ record: addressRecordOf(outcome.reply, device) });
    const problem =
      outcome.kind === 'ok' ? 'There is no address at this place.' : reasonOf(outcome, { failed: NOT_LOOKED_UP });
    log(`Failed to fetch geocode data: ${problem}`);
    setAddress({ problem: problem! });
  }

  return { address, fetchAddress };
}
