import type { AddressRecord } from '#/core/geo/addressRecord';
import { t } from '#/core/i18n/translate';
import { asText, textsOf } from '#/core/values/conversions';
import { stripping } from '#/core/values/inputFilters';
import { EmailVerification } from '#/core/values/validators';
import { type Choice, choiceOf } from '#/ui/choices/choices';
import type { FieldRow } from '#/ui/form/Fields';
import { required, type Rules } from '#/ui/form/useForm';
import type { Told } from '../chartData';

// These have the same names in the record and in the request.
const chosen = ['datalogger_installer_id', 'inverter_make_id', 'inverter_model_id'] as const;
const customer = ['customer_name', 'customer_email', 'consumerno', 'customer_mobile'] as const;
const location = [
  'latitude',
  'longitude',
  'address',
  'city',
  'state',
  'pincode',
  'country',
  'landmark',
  'state_short_name',
] as const;

type Shared = (typeof chosen | typeof customer | typeof location)[number];

/** A plant as the server has stored it. */
export type PlantRecord = Partial<Record<Shared | 'data_logger_id' | 'capacity_kw', Told>> & {
  project_image?: string | null;
};

/** The location fields of a place on the map. What it lacks is empty, so that nothing of a former place stays. */
export const locationOf = (place: AddressRecord) =>
  textsOf(location, { ...place, address: place.formattedAddress, state_short_name: place.stateShortName });

/** The form's values, in the order of the request. */
export const plantValues = (stored: PlantRecord) => ({
  ...textsOf(chosen, stored),
  datalogger_id: asText(stored.data_logger_id),
  ...textsOf(customer, stored),
  capacity_kw: Number(stored.capacity_kw) === 0 ? '' : asText(stored.capacity_kw),
  ...textsOf(location, stored),
});

export type PlantValues = ReturnType<typeof plantValues>;

export const customerRows: FieldRow<PlantValues>[] = [
  { name: 'customer_name', label: t('nameOfTheClient'), required: true, filter: stripping(/[^A-Za-z0-9 ]/) },
  { name: 'customer_mobile', label: t('mobileNumber'), required: true, input: 'mobile' },
  { name: 'customer_email', label: t('email'), required: true, input: 'email' },
  { name: 'consumerno', label: t('consumerNo'), required: true, filter: stripping(/[^A-Za-z0-9\s]/) },
];

const REQUIRED = 'This Feild is Required';

// A stored id may be gone from its list: it counts only when its field shows it.
const among = (choices: Choice[]) => (id: string) => !choiceOf(choices, id) && REQUIRED;

export const plantRules = (makes: Choice[], models: Choice[], installers: Choice[]): Rules<PlantValues> => ({
  customer_name: required(REQUIRED),
  customer_mobile: number => number.length !== 10 && 'Enter Valid Phone Number',
  customer_email: email => !EmailVerification(email) && 'Enter Valid Email',
  consumerno: required(REQUIRED),
  capacity_kw: required(REQUIRED),
  datalogger_id: required(REQUIRED),
  inverter_make_id: among(makes),
  inverter_model_id: among(models),
  datalogger_installer_id: among(installers),
});
