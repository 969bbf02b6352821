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

/** Every state by name. Only the one on the map has towns; the others have a district or two to choose. */
export const states = regions
  .flatMap(({ states: names }) => names)
  .toSorted()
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
