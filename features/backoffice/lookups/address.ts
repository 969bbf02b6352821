import { isOn } from '#/core/api/flags';
import { asText } from '#/core/values/conversions';
import type { Loose } from '#/core/values/Loose';
import type { Facts } from '../replies';

/** A state and one of its cities. The names are shown and the ids are sent, so they only ever change together. */
export type Place = { stateId: string; state: string; cityId: string; city: string };

/** What every form holds of a party's address, besides its street. */
export type AddressBlock = Place & { gst: string; pincode: string };

export type AddressLookup = Facts<'state_id' | 'state_name' | 'city_id' | 'city_name' | 'pincode'>;

// A name without its id would be shown and not sent.
const nameOf = (id: Loose, name: Loose) => (asText(id) ? asText(name) : '');

export const placeOf = ({ state_id, state_name, city_id, city_name }: AddressLookup): Place => ({
  stateId: asText(state_id),
  state: nameOf(state_id, state_name),
  cityId: asText(city_id),
  city: nameOf(city_id, city_name),
});

export const noPlace = placeOf({});

/** The buyer of a stored pre-enquiry or enquiry. Here `state` and `city` are ids. */
export type StoredParty = Facts<
  | 'contact_person_id'
  | 'mobile'
  | 'email'
  | 'gst'
  | 'state'
  | 'state_name'
  | 'city'
  | 'city_name'
  | 'pincode'
  | 'remarks'
>;

export const partyOf = (stored: StoredParty) => ({
  clientId: isOn(stored.contact_person_id) ? asText(stored.contact_person_id) : '', // 0 is nobody
  mobile: asText(stored.mobile),
  email: asText(stored.email),
  gst: asText(stored.gst),
  ...placeOf({ ...stored, state_id: stored.state, city_id: stored.city }),
  pincode: asText(stored.pincode),
  remarks: asText(stored.remarks),
});

export type Party = ReturnType<typeof partyOf>;
