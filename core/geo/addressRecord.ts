import type { Place } from '#/platform/map/projection';
import type { AddressComponent, Geocoded } from './mapSearch';

/** An address that was picked on the map. A part that it doesn't have is missing. */
export type AddressRecord = {
  formattedAddress: string;
  latitude: number;
  longitude: number;
  city?: string;
  state?: string;
  stateShortName?: string;
  country?: string;
  pincode?: string;
  landmark?: string;
  /** Where the device was, if that is known. */
  userLat: number | null;
  userLong: number | null;
  locationFlag: 'manual';
};

type Parts = Pick<AddressRecord, 'city' | 'state' | 'stateShortName' | 'country' | 'pincode' | 'landmark'>;

const fields: [type: string, partOf: (component: AddressComponent) => Parts][] = [
  ['locality', ({ long_name }) => ({ city: long_name })],
  ['administrative_area_level_1', ({ long_name, short_name }) => ({ state: long_name, stateShortName: short_name })],
  ['country', ({ long_name }) => ({ country: long_name })],
  ['postal_code', ({ long_name }) => ({ pincode: long_name })],
  ['sublocality_level_2', ({ long_name }) => ({ landmark: long_name })],
];

/** Each component gives the first part that its types name; of two for the same part the later one counts. */
export const parseAddressComponents = (components: AddressComponent[]): Parts =>
  Object.assign(
    {},
    ...components.map(component => fields.find(([type]) => component.types.includes(type))?.[1](component)),
  );

/** A place whose address isn't known. */
export const bareRecordOf = ({ latitude, longitude }: Place, device?: Place): AddressRecord => ({
  formattedAddress: '',
  latitude,
  longitude,
  userLat: device?.latitude ?? null,
  userLong: device?.longitude ?? null,
  locationFlag: 'manual',
});

export const addressRecordOf = (
  { formatted_address, address_components, geometry: { location } }: Geocoded,
  device?: Place,
): AddressRecord => ({
  ...parseAddressComponents(address_components),
  ...bareRecordOf({ latitude: location.lat, longitude: location.lng }, device),
  formattedAddress: formatted_address,
});
