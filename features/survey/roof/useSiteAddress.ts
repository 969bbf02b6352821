import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Problem } from '#/core/api/send';
import { messageOf, reasonOf, toast } from '#/core/api/tell';
import { useStable } from '#/core/api/useStable';
import { type AddressRecord, addressRecordOf, bareRecordOf } from '#/core/geo/addressRecord';
import { metresBetween } from '#/core/geo/geodesy';
import { geocode, NOT_LOOKED_UP } from '#/core/geo/mapSearch';
import { noPosition } from '#/core/geo/noPosition';
import { untilCancelled, whenCancelled } from '#/core/store/whileLoading';
import { position } from '#/platform/position';
import type { Place } from '#/ui/map/MapView';

const A_MINUTE = 60_000;
const SAME_SITE = 200; // metres

const START_AGAIN = 'No answer from the network. Switch on flight mode and start the survey again to type the area.';

type Options = {
  /** Map and address begin at the device's position. */
  locates: boolean;
  /** Starting the survey again would lose nothing. */
  isNew: boolean;
};

/**
 * Where the map is centred, and the address of the site: that of the place which was asked for last, among those that
 * have one. A place far from it is another site, known by its coordinates alone until its address comes.
 */
export function useSiteAddress(target: Place, { locates, isNew }: Options) {
  const [centre, setCentre] = useState(target);
  const [locationData, setLocationData] = useState<AddressRecord>();
  const lookUps = useRef({ asked: 0, taken: 0, held: target });

  /** `place` is what was asked for: in the country the record's own, the nearest door, can be far off. */
  function take(record: AddressRecord, place: Place, turn: number) {
    lookUps.current.taken = turn;
    lookUps.current.held = place;
    setLocationData(record);
  }

  const told = useRef({ refusal: false, silence: false });
  const tellOnce = useStable((problem: Problem) => {
    const kind = messageOf(problem) ? 'refusal' : 'silence'; // only silence is a reason to go without the network
    if (!told.current[kind])
      toast(isNew && kind === 'silence' ? START_AGAIN : reasonOf(problem, { failed: NOT_LOOKED_UP }));
    told.current[kind] = true;
  });

  async function getAddressFromLocation(place: Place, user = centre) {
    const turn = (lookUps.current.asked += 1);
    if (metresBetween(lookUps.current.held, place) > SAME_SITE) take(bareRecordOf(place, user), place, turn);
    const outcome = await geocode(place);
    if (turn < lookUps.current.taken) return;
    if (outcome.kind !== 'ok') tellOnce(outcome);
    else if (outcome.reply) take(addressRecordOf(outcome.reply, user), place, turn);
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
