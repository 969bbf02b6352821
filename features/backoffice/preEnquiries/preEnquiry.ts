import { returnTo } from '#/core/navigation/navigation';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { partyOf, type StoredParty } from '../lookups/address';
import { type Facts, usePayload } from '../replies';

/** A pre-enquiry as the list holds it. */
export type PreEnquiry = { id: Id } & Facts<
  | 'contact_person'
  | 'mobile'
  | 'email'
  | 'gst'
  | 'state_name'
  | 'city_name'
  | 'pincode'
  | 'address'
  | 'remarks'
  | 'status'
  | 'created_by_name'
  | 'modified'
>;

export type PreEnquiryDetails = StoredParty &
  Facts<'id' | 'contact_person' | 'installer_name' | 'address' | 'tier_details'>;

/** Without an id nothing is asked. */
export const usePreEnquiry = (id: string) =>
  usePayload<PreEnquiryDetails>('getPreEnquiryDetails', { id }, { when: id !== '' });

export const valuesOf = (stored: PreEnquiryDetails) => ({
  ...partyOf(stored),
  address: asText(stored.address),
  tierId: asText(stored.tier_details),
});

export const toFields = (values: ReturnType<typeof valuesOf>, enquiry_id: string) => ({
  contact_person: values.clientId,
  mobile: values.mobile,
  email: values.email,
  state: values.stateId,
  city: values.cityId,
  pincode: values.pincode,
  address: values.address,
  remarks: values.remarks,
  tier_details: values.tierId,
  enquiry_id,
  gst: values.gst,
});

/** Goes back to the list after a save and has it load again. False when the list is not open. */
export const returnToPreEnquiries = () => returnTo('PreSalesEnquiry', { savedAt: Date.now() });
