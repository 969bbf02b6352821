import type { AddressRecord } from '#/core/geo/addressRecord';
import { asText, textsOf } from '#/core/values/conversions';
import { mobileIn } from '#/core/values/phone';
import { EmailVerification } from '#/core/values/validators';
import { noPlaces } from '#/domain/places/places';
import { type FieldRow, rulesOf } from '#/ui/form/Fields';
import { required } from '#/ui/form/useForm';
import type { Step, StepRecord } from './step';

const valuesOf = (record: StepRecord | undefined) => ({
  ...textsOf(['building_name', 'contact_name', 'mobile', 'notes1', 'surveyer_name', 'designation'], record),
  ...textsOf(['landline', 'email_id', 'address1'], record),
  // Nobody types these: they go back as they came until another address is picked.
  ...textsOf(['country', 'pincode', 'site_lat', 'site_log', 'user_lat', 'user_log'], record),
  ...noPlaces,
  stateId: asText(record?.state_id),
  state: asText(record?.statename),
  districtId: asText(record?.district_id),
  district: asText(record?.districtname),
  talukaId: asText(record?.taluka_id),
  taluka: asText(record?.talukaname),
});

export type CustomerValues = ReturnType<typeof valuesOf>;

export const withAddress = (place: AddressRecord): Partial<CustomerValues> => ({
  address1: place.formattedAddress,
  country: asText(place.country),
  pincode: asText(place.pincode),
  site_lat: asText(place.latitude),
  site_log: asText(place.longitude),
  user_lat: asText(place.userLat),
  user_log: asText(place.userLong),
});

const isNumber = (text: string) => /^\d{10}$/.test(text);

export const contact: FieldRow<CustomerValues>[] = [
  { name: 'building_name', label: 'Building Name', required: true, rule: required('Please enter the Building name') },
  { name: 'contact_name', label: 'Contact Person', required: true, autoCapitalize: 'words' },
  {
    name: 'mobile',
    label: 'Mobile Number',
    input: 'mobile',
    required: true,
    rule: number => !isNumber(number) && 'Enter valid 10-digit Mobile Number',
  },
  { name: 'notes1', label: 'Notes', input: 'notes' },
];

export const additional: FieldRow<CustomerValues>[] = [
  { name: 'surveyer_name', label: 'Surveyor Name', autoCapitalize: 'words' },
  { name: 'designation', label: 'Designation' },
  {
    name: 'landline',
    label: 'Whatsapp Number',
    input: 'phone',
    filter: mobileIn,
    rule: number => number !== '' && !isNumber(number) && 'Enter Valid Phone Number',
  },
  { name: 'email_id', label: 'Email', input: 'email', rule: email => !EmailVerification(email) && 'Enter Valid Email' },
];

export const customerStep: Step<CustomerValues> = {
  number: '1',
  valuesOf,
  order: `proj_id submit surveyer_name building_name contact_name designation mobile landline email_id address1 country
    pincode state_id district_id taluka_id notes1 survey_step location_flag site_lat site_log user_lat user_log action
    building_id`,
  encode: values => ({
    state_id: values.stateId,
    district_id: values.districtId,
    taluka_id: values.talukaId,
    location_flag: 'auto',
    user_lat: values.user_lat || '0.0',
    user_log: values.user_log || '0.0',
  }),
  rules: {
    ...rulesOf([...contact, ...additional]),
    address1: required('Enter Address'),
    state: required('Select State'),
  },
  unanswered: ({ state }) => !state && 'Select State',
  wording: { ok: null },
  next: params => ({ screen: 'SiteSurveyStep2Roof', params }),
};
