import { allDistricts, districtOf, states } from '../data/places';
import { type Answers, ok, refused } from '../engine/answers';
import { byId } from '../engine/table';

/** The lists of places that every form shares. */
export const placesAnswers: Answers = {
  states: () => ok({ data: states.map(({ id, name }) => ({ id, statename: name, value: name })) }),
  districts: ({ fields }) =>
    ok({ data: byId(states, fields.state_id)?.districts.map(({ id, name }) => ({ id, text: name })) ?? [] }),
  talukas: ({ fields }) =>
    ok({
      data:
        byId(allDistricts, fields.district_id)?.talukas.map((text, index) => ({
          id: Number(fields.district_id) * 10 + index + 1,
          text,
        })) ?? [],
    }),
  pinCodeApi: ({ fields }) => {
    const district = districtOf(Number(fields.pincode));
    if (!district) return refused('We do not know this pincode.');
    return ok({
      data: {
        state_id: district.state.id,
        state_name: district.state.name,
        district_id: district.id,
        district_name: district.name,
      },
    });
  },
  findPincode: ({ fields }) => {
    const district = byId(allDistricts, fields.district_id);
    return district
      ? ok({ success: 1, data: { Pincode: district.pincode } })
      : refused('We do not know this district.');
  },
};
