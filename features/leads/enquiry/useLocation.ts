import { useEffect, useRef } from 'react';
import { type Outcome, send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { useStable } from '#/core/api/useStable';
import type { AddressRecord } from '#/core/geo/addressRecord';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { siteAt } from '#/domain/enquiries/enquiryForm';
import { withState } from '#/domain/places/places';
import { usePlaces } from '#/domain/places/usePlaces';
import { type Choice, sameId } from '#/ui/choices/choices';
import type { LeadForm } from './values';

export const PINCODE_LENGTH = 6;
const REST = 300;

type Found = { state_id?: Id; state_name?: string; district_id?: Id; district_name?: string };
type PincodeReply = { type?: string; success?: unknown; data?: { Pincode?: Id } };

/** A place that the server doesn't know is no fault: the user then chooses it. */
const answered = <Reply>(outcome: Outcome<Reply>) =>
  tell(outcome, { ok: null, refused: null }) ? outcome.reply : undefined;

/** Pincode, state, district and the place on the map, which fill one another. A stored lead's are left as they are. */
export function useLocation({ values, change }: LeadForm) {
  const places = usePlaces(values, change, { with: 'discom', text: 'statename', random: 'XYZ' });
  const newest = useStable(() => values);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  async function getPincode(pincode: string) {
    const found = answered(await send<{ data?: Found }>('pinCodeApi', { pincode }))?.data;
    if (!found?.state_id || newest().pincode !== pincode) return;
    change({
      ...withState(newest().stateId, { id: found.state_id, text: found.state_name }),
      districtId: asText(found.district_id),
      district: asText(found.district_name),
    });
  }

  const changePincode = useStable((pincode: string) => {
    if (pincode === values.pincode) return;
    change({ pincode });
    clearTimeout(timer.current);
    if (pincode.length === PINCODE_LENGTH) timer.current = setTimeout(() => void getPincode(pincode), REST);
  });

  const getSelectedDistrict = useStable(async (district_id: string, district: Choice) => {
    places.district.onChange(district_id, district);
    const reply = answered(await send<PincodeReply>('findPincode', { district_id }, { okWhen: 'any' }));
    const pincode = reply?.type === 'ok' || sameId(asText(reply?.success), 1) ? asText(reply?.data?.Pincode) : '';
    if (pincode && newest().districtId === district_id) change({ pincode });
  });

  const takePlace = useStable((place: AddressRecord) => {
    change(siteAt(place));
    changePincode(asText(place.pincode));
  });

  return {
    state: { ...places.state, title: 'State' },
    district: { ...places.district, title: 'District', onChange: getSelectedDistrict },
    discom: { ...places.discom, title: 'Discom' },
    changePincode,
    takePlace,
  };
}

export type Location = ReturnType<typeof useLocation>;
