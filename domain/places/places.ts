import { asText } from '#/core/values/conversions';
import { type Choice, sameId, textOf } from '#/ui/choices/choices';

const noTaluka = { talukaId: '', taluka: '' };
const belowState = { districtId: '', district: '', ...noTaluka, discomId: '', discom: '' };

/** The values of a form that asks for a place, with nothing chosen: the id and the name of each part. */
export const noPlaces = { stateId: '', state: '', ...belowState };
export type Places = typeof noPlaces;

/** What changes when a state is chosen: another one takes district, taluka and distribution company with it. */
export const withState = (formerId: string, state: Choice): Partial<Places> => ({
  stateId: asText(state.id),
  state: textOf(state),
  ...(!sameId(formerId, state.id) && belowState),
});

/** What changes when a district is chosen: another one takes the taluka with it. */
export const withDistrict = (formerId: string, district: Choice): Partial<Places> => ({
  districtId: asText(district.id),
  district: textOf(district),
  ...(!sameId(formerId, district.id) && noTaluka),
});
