import { listOf } from '#/core/api/listOf';
import { fileOnServer } from '#/core/files/fileRecord';
import type { ScreenParams } from '#/core/navigation/screens';
import { asText, numberIn } from '#/core/values/conversions';
import { accepting, handleNumberChangeDecimal } from '#/core/values/inputFilters';
import { yesOrNo } from '#/ui/choices/yesOrNo';
import type { FieldRow } from '#/ui/form/Fields';
import { required, type Rules } from '#/ui/form/useForm';
import type { Place } from '#/ui/map/MapView';
import { phaseOf, phases, roofLabel } from '../fields/choices';
import { FEET } from '../fields/units';
import type { BuildingDetail } from '../roof/buildingDetail';
import { FEET_PER_METRE, twoDecimals } from '../roof/outline';

export type BuildingPageParams = NonNullable<ScreenParams['SiteSurveyScreen']>;

/** What was measured of a roof. One that was only typed in has no picture and no outline. */
type Roof = {
  surfaceArea: string;
  /** A number once the slider has set it. */
  shadowFreeArea: string | number;
  unit: string | undefined;
  mapSnapshotUri: string | undefined;
  polygonCoordinates: Place[] | undefined;
};

const noRoof: Roof = {
  surfaceArea: '',
  shadowFreeArea: '',
  unit: undefined,
  mapSnapshotUri: undefined,
  polygonCoordinates: undefined,
};

function roofOf({
  surfaceArea,
  shadowFreeArea,
  surfaceAreaType,
  mapSnapshotUri,
  polygonCoordinates,
}: BuildingPageParams): Roof {
  const total = numberIn(surfaceArea);
  if (total === undefined) return noRoof;
  return {
    surfaceArea: twoDecimals(total),
    shadowFreeArea: twoDecimals(Math.min(numberIn(shadowFreeArea) ?? total, total)), // the roof may be redrawn smaller
    unit: surfaceAreaType,
    mapSnapshotUri,
    polygonCoordinates,
  };
}

const untouched = {
  selectedCategory: '1',
  tiltAngle: '' as string | undefined,
  otherRoofText: '',
  heightOfParapet: '',
  noOfFloors: '',
  selectedButton: '10',
  selectedLadderToRoof: '0',
  selectedVoltageLevelPhase: '0',
  energyConsumption: '1',
  monthlyBill: '1',
  contractLoad: '',
  recommendedCapacity: '',
  other_specific_requirement: '',
};

const numbered = (number: number) => ({ number, buildingName: `Building ${number}` });

export type BuildingValues = Roof & typeof untouched & ReturnType<typeof numbered>;

/** This page knows metres only; the detailed survey may have stored feet. */
function parapetInMetres({ height_of_parapet, is_height_of_parapet }: BuildingDetail) {
  const feet = asText(is_height_of_parapet) === FEET && numberIn(height_of_parapet);
  return feet ? twoDecimals(feet / FEET_PER_METRE) : asText(height_of_parapet);
}

export function buildingValues(params: BuildingPageParams): BuildingValues {
  const { isFromEdit, buildingDetail: stored, buildingName, id = 1 } = params;
  const values = { ...roofOf(params), ...untouched, ...numbered(id) };
  if (!isFromEdit) return values;
  const named = { ...values, buildingName: asText(stored?.building_name) || buildingName || values.buildingName };
  if (!stored) return named;
  return {
    ...named,
    selectedCategory: asText(stored.roof_type),
    tiltAngle: (stored.inclination_of_roof ?? undefined) === undefined ? undefined : asText(stored.inclination_of_roof),
    otherRoofText: asText(stored.other_roof_type),
    heightOfParapet: parapetInMetres(stored),
    noOfFloors: asText(stored.floor_below_tarrace),
    selectedButton: asText(stored.age_of_building),
    selectedLadderToRoof: asText(stored.ladder_to_roof),
    selectedVoltageLevelPhase: phaseOf(stored.voltage_pahse_level),
    energyConsumption: asText(stored.avg_energy_consumption),
    monthlyBill: asText(stored.avg_monthly_bill),
    contractLoad: asText(stored.sanctioned_load),
    recommendedCapacity: asText(stored.recommended_capacity),
    other_specific_requirement: asText(stored.other_specific_requirement),
  };
}

/** The next building of a site that is entered without the map: like the former one, with a roof of its own. */
export const nextBuilding = (former: BuildingValues) => ({ ...former, ...noRoof, ...numbered(former.number + 1) });

export const storedPhotos = ({ isFromEdit, buildingDetail }: BuildingPageParams) =>
  listOf(isFromEdit ? buildingDetail?.photos : []).flatMap(({ photo, title }) =>
    photo ? fileOnServer(photo, asText(title)) : [],
  );

/** A building as the device keeps it. What it doesn't have is left out of its JSON text. */
export const toBuilding = (values: BuildingValues, buildingID: string) => ({
  buildingID,
  surfaceArea: values.surfaceArea,
  shadowFreeArea: values.shadowFreeArea,
  selectedCategory: values.selectedCategory,
  buildingName: values.buildingName,
  buildingCount: 1,
  heightOfParapet: values.heightOfParapet,
  noOfFloors: values.noOfFloors,
  selectedButton: values.selectedButton,
  selectedLadderToRoof: values.selectedLadderToRoof,
  selectedVoltageLevelPhase: values.selectedVoltageLevelPhase,
  energyConsumption: values.energyConsumption,
  monthlyBill: values.monthlyBill,
  contractLoad: values.contractLoad,
  recommendedCapacity: values.recommendedCapacity,
  mapSnapshotUri: values.mapSnapshotUri,
  polygonCoordinates: values.polygonCoordinates,
  floor_below_tarrace: values.noOfFloors,
  avg_energy_consumption: values.energyConsumption,
  other_specific_requirement: values.other_specific_requirement,
  shadow_free: values.surfaceArea,
  is_shadow_free: values.unit,
  is_overall: values.unit,
  overall: values.surfaceArea,
  tiltAngle: values.tiltAngle,
  otherRoofText: values.otherRoofText,
  selectedRoof: roofLabel(values.selectedCategory),
});

export type QuickSiteSurveyBuilding = ReturnType<typeof toBuilding>;

export const buildingRules: Rules<BuildingValues> = {
  selectedCategory: required('Select roof category'),
  buildingName: required('Please enter the building name'),
  energyConsumption: required('Please enter a value'),
  monthlyBill: required('Please enter a value'),
};

const toasts = [
  ['selectedCategory', 'Select roof category'],
  ['buildingName', 'Enter building Name'],
  ['energyConsumption', 'Enter energy consumption'],
  ['monthlyBill', 'Enter monthly bill'],
] as const;

/** What the toast says of a building that fails its rules: the last thing missing. */
export const whatIsMissing = (values: BuildingValues) => toasts.findLast(([name]) => !values[name].trim())?.[1];

const amount = { input: 'number', filter: handleNumberChangeDecimal } as const;

const ages = [
  { id: '10', text: '0-10' },
  { id: '20', text: '11-20' },
  { id: '30', text: '21-30' },
  { id: '40', text: '30+' },
];

export const siteInformation: FieldRow<BuildingValues>[] = [
  { name: 'buildingName', label: 'Building Name', required: true },
  { name: 'heightOfParapet', label: 'Height of Parapet (m)', ...amount },
  { name: 'noOfFloors', label: 'No. of Floors', input: 'number', filter: accepting(/^(0?\d{1,2}|100)$/) },
  { name: 'selectedButton', label: 'Age of Building (in Year)', input: 'chips', choices: ages },
  { name: 'selectedLadderToRoof', label: 'Ladder to roof', input: 'radio', choices: yesOrNo },
];

export const energyDetails: FieldRow<BuildingValues>[] = [
  { name: 'energyConsumption', label: 'Energy Consumption (kWh/month)', required: true, ...amount },
  { name: 'monthlyBill', label: 'Monthly bill (in Rs)', required: true, ...amount },
  { name: 'contractLoad', label: 'Contract Load (in kW)', ...amount },
  { name: 'recommendedCapacity', label: 'Recommended Capacity (in kW) ', ...amount },
  { name: 'selectedVoltageLevelPhase', label: 'Voltage Level Phase', input: 'radio', choices: phases },
];

export const remark: FieldRow<BuildingValues>[] = [
  { name: 'other_specific_requirement', label: 'Any other specific requirement from customer', input: 'notes' },
];
