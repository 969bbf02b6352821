/*
 * Draws the phase choice, the time and the electrical readings, all of which live in the form it
 * is given. The chosen phase sets how many groups of readings appear; hiding a group leaves its
 * answers in the form. The keys of a group are its letter and a suffix, so `r` and `_irms` give
 * `r_irms`. The phase-to-phase voltage goes through `setVoltage`, since two answers may have to
 * change together.
 */
import { StyleSheet, Text, View } from 'react-native';
import { t } from '#/core/i18n/translate';
import { RadioChoice } from '#/ui/choices/RadioChoice';
import { TimeField } from '#/ui/dates/TimeField';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import type { Form } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { SideBySide } from '#/ui/page/SideBySide';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { Answers } from './section';

export const SINGLE_PHASE = '1';
export const THREE_PHASE = '3';
/**
 * A missing answer, or one other than '3', counts as a single phase.
 */
export const isThreePhase = ({ acdb_phase }: Answers) => acdb_phase === THREE_PHASE;

const phases = [
  { id: SINGLE_PHASE, text: 'Single Phase' },
  { id: THREE_PHASE, text: '3 Phase' },
];

/** The groups of readings, by the letter with which their keys begin. A single phase has the first alone. */
const groups = [
  { letter: 'r', title: t('rPhase') },
  { letter: 'y', title: t('yPhase') },
  { letter: 'b', title: t('bPhase') },
  { letter: 't', title: 'Total' },
];

/** The voltages at the AC distribution box, and the readings of each phase. */
export function VoltageMeasurement({ form }: { form: Form<Answers> }) {
  const { values } = form;
  const reading = (name: string, label: string) => (
    <FloatingTextInput label={label} keyboardType="numeric" {...form.text(name)} />
  );

  // A single phase's voltage reopens in both fields. R-N follows it then, or a correction would not be saved.
  function setVoltage(phaseToPhaseVoltage: string) {
    // Compares the values from before the change: with '231' in both fields, typing '238' writes
    // '238' to both. An empty or different R-N is left alone, and so is that of three phases,
    // where it is a reading of its own.
    const follows = !isThreePhase(values) && values.r_n && values.r_n === values.phaseToPhaseVoltage;
    form.change(follows ? { phaseToPhaseVoltage, r_n: phaseToPhaseVoltage } : { phaseToPhaseVoltage });
  }

  // `slice(0, undefined)` keeps all four groups and `slice(0, 1)` just the first. The R-N, Y-N and
  // B-N fields are shown in both cases.
  return (
    <Card style={styles.fields}>
      <RadioChoice label={t('voltageMeasurement')} choices={phases} {...form.choice('acdb_phase')} />
      <TimeField label={t('time')} {...form.choice('time')} />
      <FloatingTextInput
        label={t('phaseToPhaseVoltage')}
        keyboardType="numeric"
        inputValue={values.phaseToPhaseVoltage}
        onChangeText={setVoltage}
      />
      <Text style={[CommonStyles.regularBold, styles.heading]}>Phase to PhaseVoltage</Text>
      <SideBySide>
        {reading('r_n', 'R-N')}
        {reading('y_n', 'Y-N')}
        {reading('b_n', 'B-N')}
      </SideBySide>
      {groups.slice(0, isThreePhase(values) ? undefined : 1).map(({ letter, title }) => (
        <View key={letter} role="group" accessibilityLabel={title} style={styles.fields}>
          <Text style={[CommonStyles.regularBold, styles.heading]}>{title}</Text>
          <SideBySide>
            {reading(`${letter}_irms`, t('irms'))}
            {reading(`${letter}_power`, t('powerKw'))}
          </SideBySide>
          <SideBySide>
            {reading(`${letter}_fre`, t('frequency'))}
            {reading(`${letter}_pf`, t('powerFactor'))}
          </SideBySide>
        </View>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({ fields: { gap: 8 }, heading: { marginTop: 12 } });
