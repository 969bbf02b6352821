import { allDistricts, allTalukas } from '../data/places';
import type { Service } from '../engine/backend';

const lookups: Record<string, (asked: Record<string, unknown>) => { id: number; name: string }[]> = {
  '/places/api/place/getDistricts': ({ stateId }) => allDistricts.filter(({ state }) => state.id === stateId),
  '/places/api/place/getTaluka': ({ districtId }) => allTalukas.filter(taluka => taluka.districtId === districtId),
};

/** Stands in for the place look-up, which takes JSON without a signature, and ids as the lists have them. */
export const placeLookup: Service = ({ pathname }, json = '{}') => {
  const found = lookups[pathname]?.(JSON.parse(json));
  if (!found) return undefined;
  const data = found.map(({ id, name }) => ({ id, name }));
  return { status: 200, contentType: 'application/json', body: JSON.stringify({ data }) };
};
