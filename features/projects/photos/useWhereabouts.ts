import { useEffect, useState } from 'react';
import { confirm } from '#/core/dialogs';
import { parseAddressComponents } from '#/core/geo/addressRecord';
import { geocode } from '#/core/geo/mapSearch';
import { noPosition } from '#/core/geo/noPosition';
import { position } from '#/platform/position';
import type { Place } from '#/ui/map/MapView';

/** Where a photo is taken, as far as that is known yet. */
export type Whereabouts = Partial<Place> & { address?: string; city?: string };

const PATIENCE = 3_600_000; // the first fix on a roof can take minutes, and nothing waits for it

const askAgain = (why: 'denied' | 'rough') =>
  confirm({
    title: 'Permission Required',
    text: why === 'rough' ? noPosition.rough : 'This app needs location permission to fetch your current location.',
    no: 'Cancel',
    yes: 'Grant Permission',
  });

async function addressAt(place: Place): Promise<Whereabouts> {
  const outcome = await geocode(place);
  if (outcome.kind !== 'ok') return { address: 'Error fetching address', city: 'Error fetching city' };
  return {
    address: outcome.reply?.formatted_address ?? 'Address not found',
    city: parseAddressComponents(outcome.reply?.address_components ?? []).city ?? 'City not found',
  };
}

/** Finds the device's position once, and then its address. `when` lets another question of the system go first. */
export function useWhereabouts(when: boolean) {
  const [found, setFound] = useState<Whereabouts>({});

  useEffect(() => {
    let open = when;
    async function find() {
      const here = await position({ timeLimit: PATIENCE, precise: true });
      if ((here === 'denied' || here === 'rough') && open && (await askAgain(here))) return find();
      if (typeof here === 'string' || !open) return;
      setFound(here);
      setFound({ ...here, ...(await addressAt(here)) });
    }
    if (when) void find();
    return () => void (open = false);
  }, [when]);

  return found;
}
