import { StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/screens';
import { asNumber } from '#/core/values/conversions';
import { handleNumberChange } from '#/core/values/inputFilters';
import { AddImage } from '#/ui/attachments/AddImage';
import { ChipChoice } from '#/ui/choices/ChipChoice';
import { RadioChoice } from '#/ui/choices/RadioChoice';
import { SwitchRow } from '#/ui/controls/SwitchRow';
import { Fields } from '#/ui/form/Fields';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { Card } from '#/ui/page/Card';
import { SideBySide } from '#/ui/page/SideBySide';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { measured, phases } from '../fields/choices';
import { FieldCard } from '../fields/FieldCard';
import { RowList } from '../fields/RowList';
import {
  daytimeShares,
  electricStep,
  type ElectricValues,
  loads,
  type MachineKey,
  noReading,
  type ReadingKey,
  singlePhaseLines,
  threePhaseLines,
  workingDays,
} from './electricStep';
import { type StepCards, StepPage } from './StepPage';

export const SiteSurveyStep3Electric = ({ route }: ScreenProps<'SiteSurveyStep3Electric'>) => (
  <StepPage step={electricStep} params={route.params} cards={ElectricCards} />
);

const figure = { keyboardType: 'numeric', filter: measured } as const;

function ElectricCards({ form, files, record }: StepCards<ElectricValues>) {
  const { values, set } = form;
  return (
    <>
      <Card>
        <RowList<ReadingKey>
          title="Voltage Level Phase"
          rows={values.readings}
          onChange={set.readings}
          blank={noReading}
          most={3}
          above={<RadioChoice label="Select Voltage Level Phase" choices={phases} {...form.choice('phase')} />}
        >
          {field =>
            (values.phase === '0' ? threePhaseLines : singlePhaseLines).map((line, index) => (
              <View key={index} style={styles.line}>
                {line.map(([key, label, unit]) => (
                  <View key={key} style={styles[unit]}>
                    <FloatingTextInput
                      label={label}
                      unitLabel={`(${unit})`}
                      titleInActiveSize={12}
                      {...figure}
                      {...field(key)}
                    />
                  </View>
                ))}
              </View>
            ))
          }
        </RowList>
      </Card>
      <FieldCard>
        <Fields form={form} rows={loads} />
        <SwitchRow label="Diesel Genset" value={values.hasGenset} onChange={set.hasGenset} />
        {values.hasGenset && (
          <>
            <Machines title="Diesel Genset" rating="kva" rows={values.gensets} onChange={set.gensets} />
            <Text style={CommonStyles.regularBold}>Average Diesel Consumption</Text>
            <FloatingTextInput
              label="Enter average diesel consumption"
              keyboardType="numeric"
              filter={handleNumberChange}
              {...form.text('avg_diesel_consumption')}
            />
          </>
        )}
        <SwitchRow label="Inverter" value={values.hasInverter} onChange={set.hasInverter} />
        {values.hasInverter && (
          <Machines title="Inverter" rating="kVA" rows={values.inverters} onChange={set.inverters} />
        )}
        <SwitchRow label="Is ELCB/RCCB required on Load side?" value={values.loadSide} onChange={set.loadSide} />
        <SwitchRow label="Is MCB Required on Solar Meter Side?" value={values.solarSide} onChange={set.solarSide} />
      </FieldCard>
      <Card>
        <AddImage
          name="Take Photographs"
          cameraEnabled
          galleryEnabled
          infoRequired
          {...files.slot('electricity_bill', asNumber(record?.electricity_bill_img_limit) || 12)}
        />
      </Card>
      <Card>
        <RadioChoice
          label="Power consumption(10AM - 5PM) in %"
          choices={daytimeShares}
          {...form.choice('approx_power_consumed')}
        />
      </Card>
      <Card>
        <ChipChoice even label="Working days per week" choices={workingDays} {...form.choice('working_day_week')} />
      </Card>
      <Card>
        <FloatingTextInput label="Notes" multiline {...form.text('notes3')} />
      </Card>
    </>
  );
}

type Rows = ElectricValues['gensets'];

/** Gensets or inverters: the rating of each, and how long it runs. */
const Machines = ({
  rating,
  ...list
}: {
  title: string;
  rating: string;
  rows: Rows;
  onChange: (rows: Rows) => void;
}) => (
  <RowList<MachineKey> {...list} most={10}>
    {field => (
      <SideBySide>
        <FloatingTextInput label={rating} {...figure} {...field('kva')} />
        <FloatingTextInput label="Hours/Day" {...figure} {...field('hours')} />
      </SideBySide>
    )}
  </RowList>
);

// A current's label is the longer one.
const styles = StyleSheet.create({ line: { flexDirection: 'row', gap: 12 }, Amp: { flex: 3 }, V: { flex: 2 } });
