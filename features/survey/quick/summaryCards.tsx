import { AddressLine } from '#/domain/places/AddressLine';
import { DetailRow } from '#/ui/page/DetailRow';
import { FigureRow } from '#/ui/page/FigureRow';
import { Section } from '#/ui/page/Section';
import { roofName } from '../fields/choices';
import { areaText } from '../fields/units';
import type { QuickSiteSurveyBuilding } from './building';
import type { CustomerDetails } from './customer';

export function BuildingSummary({ building }: { building: QuickSiteSurveyBuilding }) {
  const rows = [
    ['Total Area', areaText(building.surfaceArea, building.is_overall)],
    ['Total Usable Area', areaText(building.shadowFreeArea, building.is_shadow_free)],
    ['Type of Roof', roofName(building.selectedCategory)],
    ['Height of Parapet (in m)', building.heightOfParapet],
    ['No. of Floors', building.noOfFloors],
    ['Age of Building (in years)', building.selectedButton],
    ['Ladder to roof', building.selectedLadderToRoof === '1' ? 'Yes' : 'No'],
    ['Contract Load (in kW)', building.contractLoad],
    ['Recommended Capacity (in kW) ', building.recommendedCapacity],
    ['Voltage Level Phase', building.selectedVoltageLevelPhase === '0' ? '3 Phase' : '1 Phase'],
  ] as const;
  return (
    <Section title={building.buildingName}>
      {rows.map(([label, value]) => (
        <FigureRow key={label} label={label} value={value} />
      ))}
    </Section>
  );
}

export function CustomerSummary({ customer }: { customer: CustomerDetails }) {
  const rows = [
    ['Customer Name', customer.customerName],
    ['Category', customer.selectedCategoryName],
    ['Mobile Number', customer.mobileNo],
    ['Email Address', customer.email],
    ['Surveyor Name', customer.surveyorName],
    ['Consumer No', customer.consumerNo],
  ] as const;
  return (
    <Section title="Customer Details">
      {rows.map(([label, value]) => (
        <DetailRow key={label} label={label} value={value} />
      ))}
      <AddressLine address={customer.address} />
    </Section>
  );
}
