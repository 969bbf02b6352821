import { siteIn } from '../services/geo/addresses';
import { districts as ownDistricts, state as ownState, towns } from '../services/geo/towns';

/** The country's states by region, as an installer company is asked for the areas in which it works. */
export const regions = [
  { id: 1, region: 'West', states: ['Dadra and Nagar Haveli and Daman and Diu', 'Goa', 'Gujarat', 'Maharashtra'] },
  {
    id: 2,
    region: 'North',
    states: [
      'Chandigarh',
      'Delhi',
      'Haryana',
      'Himachal Pradesh',
      'Jammu and Kashmir',
      'Ladakh',
      'Punjab',
      'Rajasthan',
      'Uttar Pradesh',
      'Uttarakhand',
    ],
  },
  {
    id: 3,
    region: 'South',
    states: ['Andhra Pradesh', 'Karnataka', 'Kerala', 'Lakshadweep', 'Puducherry', 'Tamil Nadu', 'Telangana'],
  },
  {
    id: 4,
    region: 'Central and East',
    states: [
      'Andaman and Nicobar Islands',
      'Bihar',
      'Chhattisgarh',
      'Jharkhand',
      'Madhya Pradesh',
      'Odisha',
      'West Bengal',
    ],
  },
  {
    id: 5,
    region: 'North East',
    states: ['Arunachal Pradesh', 'Assam', 'Manipur', 'Meghalaya', 'Mizoram', 'Nagaland', 'Sikkim', 'Tripura'],
  },
];

type District = { id: number; name: string; talukas: string[]; pincode: number };

/**
 * Every state, by id and not quite by name: the one on the map is number 4, with which the forms start.
 * Only it has towns; the others have a district or two to choose.
 */
export const states = regions
  .flatMap(({ states: names }) => names)
  .filter(name => name !== ownState.name)
  .toSorted()
  .toSpliced(3, 0, ownState.name)
  .map((name, index) => ({ id: index + 1, name, districts: districtsOf(name, index + 1) }));

function districtsOf(name: string, stateId: number): District[] {
  if (name === ownState.name) {
    return ownDistricts.map((district, index) => ({
      ...district,
      id: stateId * 100 + index + 1,
      pincode: towns.find(town => town.district === district.name)!.pincode,
    }));
  }
  return ['Central', 'Rural'].map((part, index) => ({
    id: stateId * 100 + index + 1,
    name: `${name} ${part}`,
    talukas: [`${part} 1`, `${part} 2`],
    pincode: 379500 + stateId * 10 + index,
  }));
}

export const allDistricts = states.flatMap(state => state.districts.map(district => ({ ...district, state })));

/** The district of a pincode: each part of a town has the next one after its town's. */
export function districtOf(pincode: number) {
  const town = towns.find(one => pincode >= one.pincode && pincode < one.pincode + one.localities.length);
  return allDistricts.find(district => (town ? district.name === town.district : district.pincode === pincode));
}

/** The distribution companies: two in the state on the map, one in each of the others. */
export const discoms = states.flatMap(({ id, name }) =>
  (name === ownState.name
    ? ownDistricts.map(district => `${district.name} Power Distribution Company`)
    : [`${name} Power Supply`]
  ).map((text, index) => ({ id: id * 10 + index + 1, name: text, stateId: id })),
);

export const allTalukas = allDistricts.flatMap(district =>
  district.talukas.map((name, index) => ({ id: district.id * 10 + index + 1, name, districtId: district.id })),
);

export type Site = ReturnType<typeof siteAt>;

/** A roof on the map with its address, and the ids that the lists of places have for it. */
export function siteAt(...where: Parameters<typeof siteIn>) {
  const { address, city, pincode, latitude, longitude, state, district, taluka } = siteIn(...where);
  const { id: districtId, state: itsState } = allDistricts.find(({ name }) => name === district)!;
  return {
    address,
    city,
    pincode,
    latitude,
    longitude,
    state,
    stateId: itsState.id,
    district,
    districtId,
    taluka,
    talukaId: allTalukas.find(({ name }) => name === taluka)!.id,
    discomId: discoms.find(({ name }) => name.startsWith(district))!.id,
  };
}
