import { textsOf } from '#/core/values/conversions';
import { handleNumberChangeDecimal } from '#/core/values/inputFilters';
import { yesOrNo } from '#/ui/choices/yesOrNo';
import type { FieldRow } from '#/ui/form/Fields';
import { required } from '#/ui/form/useForm';
import { OTHER_ROOF } from '../fields/choices';
import { FEET, METRES } from '../fields/units';
import { whenFailed } from '../wording';
import { loadedOver, type Step, type StepRecord } from './step';

/** The lengths and areas: the name of each, that of its unit's code, and its title. */
export const measures = {
  overall: ['is_overall', 'Overall'],
  shadow_free: ['is_shadow_free', 'Shadow Free'],
  height_of_parapet: ['is_height_of_parapet', 'Height of Parapet'],
  dc_cabel_distance: ['is_dc_cable_distance', 'Distance of DC Cable'],
  height_of_front_leg: ['is_height_of_front_leg', 'Height of Front Leg'],
  height_of_rear_leg: ['is_height_of_rear_leg', 'Height of Rear Leg'],
  distance_of_ac_cable: ['is_distance_of_ac_cable', 'Distance of AC Cable'],
  distance_of_dc_earthing: ['is_distance_of_dc_earthing', 'Distance of DC Earthing'],
  distance_of_la_earthing: ['is_distance_of_la_earthing', 'Distance of LA Earthing'],
  distance_of_ac_earthing: ['is_distance_of_ac_earthing', 'Distance of AC Earthing'],
} as const;

export type Measure = keyof typeof measures;
const measureNames = Object.keys(measures) as Measure[];
const flagOf = (name: Measure) => measures[name][0];

/** Whatever isn't metres shows as feet, also a unit that was never chosen. */
export const unitOnShow = (flag: string) => (flag === METRES ? METRES : FEET);

const valuesOf = (record: StepRecord | undefined) => ({
  ...textsOf([...measureNames, ...measureNames.map(flagOf)], record),
  ...textsOf(['roof_type', 'other_roof_type', 'inclination_of_roof', 'roof_strenght'], record),
  ...textsOf(['road_to_site', 'ladder_to_roof', 'age_of_building', 'azimuth', 'object_on_roof'], record),
  ...textsOf(['floor_below_tarrace', 'structure_type', 'structure_height', 'notes2'], record),
  ...loadedOver({ overall: '0', shadow_free: '0', place_of_inverter: '2' }, record),
});

export type RoofValues = ReturnType<typeof valuesOf>;
type Rows = FieldRow<RoofValues>[];

export const strengths = [
  { id: '1', text: 'Yes' },
  { id: '3', text: 'No' },
  { id: '2', text: 'Maybe (validation required)' },
];

export const access: Rows = [
  { name: 'road_to_site', label: 'Road to site', input: 'radio', choices: yesOrNo },
  { name: 'ladder_to_roof', label: 'Ladder to roof', input: 'radio', choices: yesOrNo },
];

export const building: Rows = [
  { name: 'age_of_building', label: 'Age of Building (in Year)', input: 'number' },
  { name: 'azimuth', label: 'Azimuth', input: 'number', filter: handleNumberChangeDecimal },
  { name: 'object_on_roof', label: 'Is there any major shadow-casting object on the roof?' },
];

export const inverterPlaces = [
  { id: '1', text: 'Ground' },
  { id: '0', text: 'Terrace' },
];

export const structure: Rows = [
  { name: 'structure_type', label: 'Structure Type' },
  { name: 'structure_height', label: 'Structure Height', input: 'number', filter: handleNumberChangeDecimal },
];

export const photoFields = [
  { group: 'place_inverter', key: 'inverter_images', name: 'Place for Inverter', most: 5 },
  { group: 'place_battery', key: 'battery_images', name: 'Place for Battery' },
  { group: 'place_for_ac_distribution_box', key: 'acdb_images', name: 'Place for AC Distribution Box' },
  { group: 'metering_box', key: 'metering_images', name: 'Place for Metering Point' },
  { group: 'take_photographs', key: 'take_photograph_images', name: 'Photograph of Installation Area', tips: true },
];

export const roofStep: Step<RoofValues> = {
  number: '2',
  valuesOf,
  order: `survey_step proj_id building_id structure_type submit height_of_front_leg structure_height distance_of_ac_cable
    is_distance_of_ac_cable roof_strenght is_shadow_free is_height_of_parapet age_of_building notes2
    is_dc_cable_distance is_distance_of_dc_earthing is_height_of_front_leg is_overall action ladder_to_roof azimuth
    inclination_of_roof distance_of_la_earthing dc_cabel_distance is_height_of_rear_leg is_distance_of_ac_earthing
    roof_type is_distance_of_la_earthing floor_below_tarrace distance_of_ac_earthing height_of_rear_leg other_roof_type
    shadow_free height_of_parapet place_of_inverter distance_of_dc_earthing overall object_on_roof road_to_site`,
  encode: values => ({
    other_roof_type: values.roof_type === OTHER_ROOF ? values.other_roof_type : '',
    ...Object.fromEntries(
      measureNames.filter(name => Number(values[name])).map(name => [flagOf(name), unitOnShow(values[flagOf(name)])]),
    ),
  }),
  rules: { overall: required('Enter Overall Area'), shadow_free: required('Enter Shadow Free Area') },
  unanswered: values =>
    (!values.roof_strenght && 'select roof strength') ||
    (!values.roof_type && 'Select roof type') ||
    (!values.road_to_site && 'Select Road to site') ||
    (!values.ladder_to_roof && 'Select Ladder to roof'),
  photoGroups: {
    ...Object.fromEntries(photoFields.map(({ group, key }) => [group, key])),
    site_drawing: 'site_drawing',
  },
  wording: whenFailed,
  next: params => ({ screen: 'SiteSurveyStep3Electric', params }),
};
