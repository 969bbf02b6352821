import { pngFile } from '#/core/files/fileRecord';
import { finished } from '#/core/values/conversions';
import { phaseLevelOf } from '../fields/choices';
import { METRES } from '../fields/units';
import { twoDecimals } from '../roof/outline';
import type { QuickSiteSurveyBuilding as Building } from './building';

const usualEntry = (building: Building) => ({
  building_id: building.buildingID,
  overall: building.surfaceArea,
  roof_type: building.selectedCategory,
  building_name: building.buildingName,
  height_of_parapet: building.heightOfParapet,
  is_height_of_parapet: METRES,
  inclination_of_roof: building.tiltAngle,
  ladder_to_roof: building.selectedLadderToRoof === '1' ? '1' : '0',
  voltage_pahse_level: phaseLevelOf(building.selectedVoltageLevelPhase),
  recommended_capacity: building.recommendedCapacity || building.energyConsumption,
  avg_monthly_bill: finished(building.monthlyBill),
  sanctioned_load: building.contractLoad,
  age_of_building: building.selectedButton,
  lat_long_detail: JSON.stringify(building.polygonCoordinates) as string | undefined,
  floor_below_tarrace: building.noOfFloors,
  avg_energy_consumption: building.energyConsumption,
  other_specific_requirement: building.other_specific_requirement,
  shadow_free: building.shadowFreeArea,
  is_shadow_free: building.is_shadow_free,
  is_overall: building.is_overall,
  other_roof_type: building.otherRoofText,
});

type Entry = Record<string, string | number | undefined>;
type Differences = { values?: (building: Building) => Entry; order?: string[] };

/** How each of the three operations wants a building otherwise than usual. */
const differences: Record<'online' | 'offline' | 'project', Differences> = {
  online: {},
  offline: {
    values: ({ is_shadow_free = '0', is_overall = '0' }) => ({ is_shadow_free, is_overall }),
  },
  project: {
    values: building => ({
      shadow_free: twoDecimals(Number(building.shadowFreeArea)),
      ladder_to_roof: building.selectedLadderToRoof,
      recommended_capacity: building.recommendedCapacity,
      tilt_angle_of_roof: building.tiltAngle,
      selectedRoof: building.selectedRoof,
    }),
    order: `building_id building_name overall is_overall is_shadow_free shadow_free roof_type inclination_of_roof
      other_roof_type tilt_angle_of_roof ladder_to_roof age_of_building height_of_parapet is_height_of_parapet
      floor_below_tarrace avg_energy_consumption voltage_pahse_level sanctioned_load recommended_capacity
      avg_monthly_bill other_specific_requirement lat_long_detail selectedRoof`.split(/\s+/),
  },
};

/** A building as a request carries it. */
export function buildingEntry(building: Building, operation: keyof typeof differences): Entry {
  const { values, order } = differences[operation];
  const entry: Entry = { ...usualEntry(building), ...values?.(building) };
  return order ? Object.fromEntries(order.map(key => [key, entry[key]])) : entry;
}

/** The picture of the map as a request carries it. */
export const mapImage = (uri: string | undefined) => (uri ? pngFile(uri, 'snapshot.png') : undefined);
