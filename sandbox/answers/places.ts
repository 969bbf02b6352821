import { sampleFile } from '../data/files';
import { allDistricts, allTalukas, discoms, districtOf, states } from '../data/places';
import { type Answers, ok, refused, withText } from '../engine/answers';
import { byId } from '../engine/table';

const discomsOf = (id: string | undefined) => withText(discoms.filter(({ stateId }) => String(stateId) === id));

/** The lists of places that every form shares. */
export const placesAnswers: Answers = {
  states: () => ok({ data: states.map(({ id, name }) => ({ id, statename: name, value: name })) }),
  districts: ({ fields }) => ok({ data: withText(byId(states, fields.state_id)?.districts ?? []) }),
  talukas: ({ fields }) =>
    ok({ data: withText(allTalukas.filter(({ districtId }) => String(districtId) === fields.district_id)) }),
  getdiscomfromstateonly: ({ fields }) => ok({ data: { discom_data: discomsOf(fields.state_id) } }),
  getdiscomfromstate: ({ fields }) =>
    ok({
      result: {
        arrDiscoms: discomsOf(fields.state_id).map(({ id, text }, index) => ({
          id: String(id),
          text,
          logo: index ? '' : sampleFile('stamp', `${text}.png`),
        })),
      },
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
