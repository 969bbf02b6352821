import { t } from '#/core/i18n/translate';
import { asText, finished } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { decimal, stripping } from '#/core/values/inputFilters';
import { choicesOfTexts } from '#/ui/choices/choices';
import { required, type Rules } from '#/ui/form/useForm';
import type { Figure } from '../commercial/costing';
import type { SiteAddress, StoredSite } from './estimate';

/** What an estimate was made from. */
export type StoredInputs = StoredSite & {
  proj_name?: string;
  c_type?: Id;
  customer_name?: string;
  customer_mobile?: Figure;
  roof_area?: Figure;
  area_type?: Id;
  energy_con?: Figure;
  bill?: Figure;
  backup_type?: Id;
  hours?: Figure;
};

export const areaUnits = [
  { id: '2001', text: 'm²' },
  { id: '2002', text: 'ft²' },
] as const;

export const NO_BACKUP = '0';
export const backupTypes = [
  { id: NO_BACKUP, text: 'None' },
  { id: '1', text: 'Diesel' },
  { id: '2', text: 'Battery-Inverter' },
];
export const hasBackup = ({ backupType }: Inputs) => backupType === '1' || backupType === '2';

/** The server has no field for the choice among them. */
export const schemes = choicesOfTexts([t('rural'), t('city'), t('pmRirorGhar')]);

export const nameIn = stripping(/[^A-Za-z0-9 ]/);
export const figureIn = decimal({ leadingPoint: false });

export const inputsOf = (stored: StoredInputs = {}) => ({
  projectName: asText(stored.proj_name),
  category: asText(stored.c_type) || '3001',
  customerName: asText(stored.customer_name),
  mobile: asText(stored.customer_mobile),
  roofArea: asText(stored.roof_area),
  areaUnit: asText(stored.area_type) || '2002',
  consumption: asText(stored.energy_con),
  bill: asText(stored.bill),
  scheme: t('pmRirorGhar'),
  backupType: asText(stored.backup_type) || NO_BACKUP,
  hours: asText(stored.hours),
});

export type Inputs = ReturnType<typeof inputsOf>;

/** Guests name no project, and only staff name a customer. */
export type Asker = { signedIn: boolean; pro: boolean };

const filled = required(t('requiredField'));

/** The rules of the three sections, in their order. */
export const sectionRules = ({ signedIn, pro }: Asker): Rules<Inputs>[] => [
  {
    projectName: name => signedIn && filled(name),
    customerName: name => pro && filled(name),
    mobile: number => pro && (filled(number) || (!/^\d{10}$/.test(number) && 'Phone number is invalid')),
  },
  { roofArea: filled, consumption: filled, bill: filled },
  { hours: (hours, inputs) => hasBackup(inputs) && filled(hours) },
];

/** The request for an estimate. With a project's id it replaces that project's. */
export const toFields = (inputs: Inputs, address: SiteAddress, project?: Id) => ({
  proj_name: inputs.projectName,
  lat: asText(address.latitude),
  lon: asText(address.longitude),
  c_type: inputs.category,
  roof_area: inputs.roofArea,
  area_type: inputs.areaUnit,
  bill: finished(inputs.bill),
  energy_con: inputs.consumption,
  backup_type: inputs.backupType,
  hours: inputs.hours || '0',
  customer_name: inputs.customerName,
  customer_mobile: inputs.mobile,
  address: asText(address.formattedAddress),
  city: asText(address.city),
  state: asText(address.state),
  state_short_name: asText(address.stateShortName),
  pincode: asText(address.pincode),
  country: asText(address.country),
  landmark: asText(address.landmark),
  userlat: asText(address.userLat),
  userlong: asText(address.userLong),
  ...(project !== undefined && { proj_id: String(project) }),
});
