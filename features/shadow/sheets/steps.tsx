import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Tick } from '#/ui/choices/Tick';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { DesignInputs } from '../design/inputs';
import { type InputsForm, Step, TableFields } from './Step';

type Props = { form: InputsForm; onDone: () => void };

/** Says `message` under each of these fields that is blank; whether none is. */
function areFilled(form: InputsForm, names: (keyof DesignInputs)[], message: string) {
  const blank = names.filter(name => !form.values[name].trim());
  for (const name of names) form.setError(name, blank.includes(name) && message);
  return blank.length === 0;
}

export function TiltSheet({ form, onDone }: Props) {
  return (
    <Step onDone={() => areFilled(form, ['panelTilt'], 'Please enter a value for the Panel Tilt Angle.') && onDone()}>
      <FloatingTextInput label="Panel Tilt °" keyboardType="numeric" {...form.text('panelTilt')} />
    </Step>
  );
}

export function GridSheet({ form, onDone }: Props) {
  return (
    <Step onDone={() => areFilled(form, ['gridLayout1', 'gridLayout2'], 'enter value.') && onDone()}>
      <TableFields form={form} />
    </Step>
  );
}

export function PitchSheet({ form, onDone, onRefresh }: Props & { onRefresh?: () => void }) {
  return (
    <Step onDone={() => areFilled(form, ['pitchDistanceMeter'], 'Enter value') && onDone()}>
      <FloatingTextInput
        label="Pitch Distance (In Meter) "
        keyboardType="numeric"
        multiline
        textStyle={styles.oneLine}
        iconName="refresh"
        iconLabel="Suggest a pitch"
        iconPress={onRefresh}
        onFocus={onRefresh}
        {...form.text('pitchDistanceMeter')}
      />
      <View style={styles.suggestion}>
        <Text style={[CommonStyles.regular, styles.words]}>
          {`Suggestive Pitch Distnace ${form.values.pitchDistanceMeter} Meter`}
        </Text>
        <Tick ticked />
      </View>
    </Step>
  );
}

type HeightProps = { height: string; onChange: (height: string) => void; onDone: () => void };

export function HeightSheet({ height, onChange, onDone }: HeightProps) {
  const [tried, setTried] = useState(false);
  const isBlank = !height.trim();
  return (
    <Step onDone={() => (isBlank ? setTried(true) : onDone())}>
      <FloatingTextInput
        label="Shape Height (In Meter) "
        keyboardType="numeric"
        inputValue={height}
        onChangeText={onChange}
        error={tried && isBlank ? 'Enter value' : undefined}
      />
    </Step>
  );
}

const styles = StyleSheet.create({
  oneLine: { minHeight: 34 },
  suggestion: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 4, paddingRight: 10, minHeight: 44 },
  words: { flex: 1 },
});
