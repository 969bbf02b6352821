import { StyleSheet, View } from 'react-native';
import { t } from '#/core/i18n/translate';
import { CategoryTiles } from '#/domain/categories/CategoryTiles';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import type { Choice } from '#/ui/choices/choices';
import { RadioChoice } from '#/ui/choices/RadioChoice';
import { TwoWaySwitch } from '#/ui/controls/TwoWaySwitch';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { MobileField } from '#/ui/form/MobileField';
import type { Form } from '#/ui/form/useForm';
import {
  areaUnits,
  type Asker,
  backupTypes,
  figureIn,
  hasBackup,
  type Inputs,
  nameIn,
  NO_BACKUP,
  schemes,
} from './inputs';

type Props = { form: Form<Inputs> };

const name = { required: true, filter: nameIn, autoCapitalize: 'words' } as const;
const figure = { keyboardType: 'numeric', filter: figureIn } as const;

export function ProjectFields({
  form,
  asker,
  categories,
  address,
}: Props & { asker: Asker; categories: Choice[]; address?: string }) {
  return (
    <>
      {asker.signedIn && <FloatingTextInput label="Project Name" {...name} {...form.text('projectName')} />}
      <CategoryTiles choices={categories} value={form.values.category} onChange={form.set.category} />
      {asker.pro && <FloatingTextInput label="Customer Name" {...name} {...form.text('customerName')} />}
      {asker.pro && <MobileField required {...form.text('mobile')} />}
      <FloatingTextInput label="Address" inputValue={address ?? ''} editable={false} iconName="map-marker" />
    </>
  );
}

export function TechnicalFields({ form }: Props) {
  return (
    <>
      <View style={styles.area}>
        <View style={styles.field}>
          <FloatingTextInput label="Total Rooftop Area" required {...figure} {...form.text('roofArea')} />
        </View>
        <View style={styles.unit}>
          <TwoWaySwitch
            label="Unit of the area"
            look="unit"
            sides={areaUnits}
            value={form.values.areaUnit === areaUnits[0].id ? areaUnits[0].id : areaUnits[1].id}
            onChange={form.set.areaUnit}
          />
        </View>
      </View>
      <FloatingTextInput
        label={t('avgEnergyConsumption')}
        unitLabel="(in kWh/Month)"
        required
        {...figure}
        {...form.text('consumption')}
      />
      <FloatingTextInput label={t('avgMonthlyBill')} unitLabel="(in Rs.)" required {...figure} {...form.text('bill')} />
      <RadioChoice label={t('scheme')} choices={schemes} {...form.choice('scheme')} />
    </>
  );
}

export function BackupFields({ form }: Props) {
  return (
    <>
      <ChoiceField
        label={t('backupType')}
        title="Select Backup Type"
        choices={backupTypes}
        value={form.values.backupType}
        onChange={backupType => form.change({ backupType, ...(backupType === NO_BACKUP && { hours: '0' }) })}
      />
      {hasBackup(form.values) && (
        <FloatingTextInput
          label="Hours of Uses"
          unitLabel=" (hrs/day)"
          {...figure}
          {...form.text('hours')}
          onRefused={() => form.setError('hours', 'Please enter valid number of hours')}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  area: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  field: { flex: 1 },
  unit: { marginTop: 10 },
});
