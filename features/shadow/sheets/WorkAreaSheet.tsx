import { StyleSheet, View } from 'react-native';
import { leadingNumber } from '#/core/values/conversions';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import type { DesignInputs } from '../design/inputs';
import { type InputsForm, Step, TableFields } from './Step';

const fields: [name: keyof DesignInputs, label: string][] = [
  ['pitchDistanceMeter', 'Pitch Distance (In Meter)'],
  ['gridDistance', 'Grid Distance (In Meter)'],
  ['panelTilt', 'Panel Tilt'],
  ['azimuthAngle', 'Azimuth Angle'],
  ['wpPerPanel', 'Wp per Panel'],
  ['offset', 'Offset (In Meter)'],
  ['totalPanel', 'Total Panel (Nos.)'],
  ['totalKwP', 'Total kWp'],
  ['panelWidth', 'Panel Width (In Meter)'],
  ['panelHeight', 'Panel Height (In Meter)'],
];

const upToTwo = (text: string) => (leadingNumber(text) > 2 ? undefined : text);

type Props = {
  form: InputsForm;
  /** Modules measure 2 m at most, and the total kWp is only shown. */
  isLimited: boolean;
  onDone: () => void;
};

/** All inputs of a layout at once. */
export function WorkAreaSheet({ form, isLimited, onDone }: Props) {
  function limitsOf(name: keyof DesignInputs) {
    if (name === 'totalKwP') return { editable: false, containerStyle: styles.shownOnly };
    if (name === 'panelWidth' || name === 'panelHeight')
      return { filter: upToTwo, onRefused: () => form.setError(name, 'Not be greater than 2') };
  }

  return (
    <Step button="Generate Design" onDone={onDone}>
      <View style={styles.pairs}>
        {fields.map(([name, label]) => (
          <View key={name} style={styles.half}>
            <FloatingTextInput
              label={label}
              keyboardType="numeric"
              {...form.text(name)}
              {...(isLimited && limitsOf(name))}
            />
          </View>
        ))}
      </View>
      <TableFields form={form} />
    </Step>
  );
}

const styles = StyleSheet.create({
  pairs: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 8 },
  half: { width: '48%' },
  shownOnly: { backgroundColor: '#CCCCCC' },
});
