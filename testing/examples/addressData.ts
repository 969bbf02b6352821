import type { AddressRecord } from '#/core/geo/addressRecord';

/** A place as the map hands it on. */
export const addressData: AddressRecord = {
  formattedAddress: '12 Station Road, Ahmedabad, Gujarat 380001, India',
  latitude: 22.786266,
  longitude: 71.8847836,
  city: 'Ahmedabad',
  state: 'Gujarat',
  stateShortName: 'GJ',
  country: 'India',
  pincode: '380001',
  userLat: null,
  userLong: null,
  locationFlag: 'manual',
};
