import { listOf } from '#/core/api/listOf';
import { useServerRecord } from '#/core/api/useServerRecord';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { RadioChoice } from '#/ui/choices/RadioChoice';
import { Button } from '#/ui/controls/Button';
import { Fields } from '#/ui/form/Fields';
import { FixedField } from '#/ui/form/FixedField';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { useForm } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { SideBySide } from '#/ui/page/SideBySide';
import { FieldCard } from '../fields/FieldCard';
import { RowList } from '../fields/RowList';
import {
  buildingFields,
  calculateInverterCapacity,
  calculateModuleCapacity,
  connectionFields,
  departments,
  hasPlant,
  type PlantRow,
  type SupplyLists,
  supplyValues,
} from './supply';

/** The site's supply, its building's future and a plant that it has already: for users who are asked for these. */
export function SiteSurveySupplyScreen({ route: { params } }: ScreenProps<'SiteSurveySupplyScreen'>) {
  const lists = useServerRecord<SupplyLists>(
    'siteSurveyGedaDetailsDropdown',
    { state_id: params.customerDetails.selectedStateId },
    { okWhen: 'result', isList: true },
  );
  const form = useForm(supplyValues);
  const { selectedDepartment, moduleDetails, inverterDetails } = form.values;
  const ofState = selectedDepartment === 'option1';

  function chooseDepartments(kind: string) {
    if (kind !== selectedDepartment) form.change({ selectedDepartment: kind, selectedDepartmentName: '' });
  }
  const submit = () => push('SiteSurveySummaryArea', { ...params, supplyData: form.values });

  return (
    <Screen footer={<Button title="Submit" onPress={submit} />}>
      <FieldCard>
        <Fields form={form} rows={connectionFields(lists)} />
      </FieldCard>
      <Card>
        <RadioChoice label="Department" choices={departments} value={selectedDepartment} onChange={chooseDepartments} />
        <ChoiceField
          label={ofState ? 'State Department' : 'Central Department'}
          title="Department"
          choices={listOf(lists.reply?.result?.[ofState ? 'state' : 'central'])}
          from={lists}
          {...form.choice('selectedDepartmentName')}
        />
      </Card>
      <FieldCard>
        <Fields form={form} rows={buildingFields} />
      </FieldCard>
      {hasPlant(form.values) && (
        <>
          <PlantCard
            title="Modules"
            unit="Wp"
            rows={moduleDetails}
            onChange={form.set.moduleDetails}
            total={calculateModuleCapacity(moduleDetails)}
          />
          <PlantCard
            title="Inverter"
            unit="kW"
            rows={inverterDetails}
            onChange={form.set.inverterDetails}
            total={calculateInverterCapacity(inverterDetails)}
          />
        </>
      )}
    </Screen>
  );
}

type PlantProps = {
  title: string;
  unit: string;
  rows: PlantRow[];
  onChange: (rows: PlantRow[]) => void;
  total: string;
};

function PlantCard({ unit, total, ...list }: PlantProps) {
  return (
    <Card>
      <RowList<keyof PlantRow> {...list} most={10}>
        {field => (
          <SideBySide>
            <FloatingTextInput label="Rating" suffix={unit} keyboardType="numeric" {...field('rating')} />
            <FloatingTextInput label="No" keyboardType="numeric" {...field('number')} />
          </SideBySide>
        )}
      </RowList>
      <FixedField label="Total (kWp)" value={total} />
    </Card>
  );
}
