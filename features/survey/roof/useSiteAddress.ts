import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { toast } from '#/core/api/tell';
import { type AddressRecord, addressRecordOf } from '#/core/geo/addressRecord';
import { geocode } from '#/core/geo/mapSearch';
import { noPosition } from '#/core/geo/noPosition';
import { untilCancelled, whenCancelled } from '#/core/store/whileLoading';
import { position } from '#/platform/position';
import type { Place } from '#/ui/map/MapView';

const A_MINUTE = 60_000;

/**
 * Where the map is centred, and the address of the site: that of the place which was asked for last, among those that
 * have one. With `locates` both begin at the device's position.
 */
export function useSiteAddress(target: Place, locates: boolean) {
  const [centre, setCentre] = useState(target);
  const [locationData, setLocationData] = useState<AddressRecord>();
  const lookUps = useRef({ asked: 0, taken: 0 });

  async function getAddressFromLocation(place: Place, user = centre) {
    const turn = (lookUps.current.asked += 1);
    const outcome = await geocode(place);
    if (outcome.kind !== 'ok' || !outcome.reply || turn < lookUps.current.taken) return;
    lookUps.current.taken = turn;
    setLocationData(addressRecordOf(outcome.reply, user));
  }

  const locate = useEffectEvent(async (cancelled: AbortSignal) => {
    const here = await position({ timeLimit: A_MINUTE });
    if (cancelled.aborted) return; // the surveyor is finding the site by hand
    if (typeof here === 'string') return toast(noPosition[here]);
    setCentre({ latitude: here.latitude, longitude: here.longitude });
    await getAddressFromLocation(here, here);
  });
  useEffect(() => {
    if (!locates) return;
    void untilCancelled(signal => Promise.race([locate(signal), whenCancelled(signal)]));
  }, [locates]);

  return { centre, locationData, getAddressFromLocation };
}
