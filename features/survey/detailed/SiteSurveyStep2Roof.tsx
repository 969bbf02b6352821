import { Pressable, StyleSheet } from 'react-native';
import { viewFile } from '#/core/files/documents';
import { type FileRecord, pngFile } from '#/core/files/fileRecord';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { AddImage } from '#/ui/attachments/AddImage';
import { ChipChoice } from '#/ui/choices/ChipChoice';
import { RadioChoice } from '#/ui/choices/RadioChoice';
import { Fields } from '#/ui/form/Fields';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { Card } from '#/ui/page/Card';
import { Section } from '#/ui/page/Section';
import { colors } from '#/ui/theme/colors';
import { CustomImageComponent } from '#/ui/viewers/CustomImageComponent';
import { AddRow } from '../fields/AddRow';
import { ConvertibleTextInput } from '../fields/ConvertibleTextInput';
import { RoofTypeField } from '../fields/RoofTypeField';
import {
  access,
  building,
  inverterPlaces,
  type Measure,
  measures,
  photoFields,
  roofStep,
  type RoofValues,
  strengths,
  structure,
  unitOnShow,
} from './roofStep';
import { type StepCards, StepPage } from './StepPage';

export const SiteSurveyStep2Roof = ({ route }: ScreenProps<'SiteSurveyStep2Roof'>) => (
  <StepPage step={roofStep} params={route.params} cards={RoofCards} />
);

function RoofCards({ form, files }: StepCards<RoofValues>) {
  function measure(name: Measure) {
    const [flag, title] = measures[name];
    return {
      title,
      value: form.values[name],
      onValueChange: form.set[name],
      error: form.errors[name],
      flag: unitOnShow(form.values[flag]),
      onChangeFlag: form.set[flag],
    };
  }

  return (
    <>
      <Section title="Roof Details">
        <RoofTypeField
          label="Type of Roof"
          {...form.choice('roof_type')}
          other={form.text('other_roof_type')}
          tilt={form.text('inclination_of_roof')}
        />
        <ChipChoice label="Roof Strength" choices={strengths} {...form.choice('roof_strenght')} />
      </Section>
      <Section title="Approx Roof Area">
        <ConvertibleTextInput {...measure('overall')} squareUnits required />
        <ConvertibleTextInput {...measure('shadow_free')} squareUnits required />
      </Section>
      <Section title="Site Accessibility">
        <Fields form={form} rows={access} />
      </Section>
      <Drawing {...files.slot('site_drawing')} />
      <Section title="Site Information" folds="closed">
        <Fields form={form} rows={building} />
        <ConvertibleTextInput {...measure('height_of_parapet')} />
        <FloatingTextInput
          label="How many floors below the Terrace?"
          keyboardType="numeric"
          {...form.text('floor_below_tarrace')}
        />
        <ConvertibleTextInput {...measure('dc_cabel_distance')} />
        {photoFields.map(({ group, name, most, tips }) => (
          <AddImage
            key={group}
            name={name}
            cameraEnabled
            galleryEnabled
            infoRequired={tips}
            {...files.slot(group, most)}
          />
        ))}
      </Section>
      <Section title="Additional Site Details" folds="closed">
        <ConvertibleTextInput {...measure('height_of_front_leg')} />
        <ConvertibleTextInput {...measure('height_of_rear_leg')} />
        <RadioChoice label="Place for inverter" choices={inverterPlaces} {...form.choice('place_of_inverter')} />
        <ConvertibleTextInput {...measure('distance_of_ac_cable')} />
        <ConvertibleTextInput {...measure('distance_of_dc_earthing')} />
        <ConvertibleTextInput {...measure('distance_of_la_earthing')} />
        <ConvertibleTextInput {...measure('distance_of_ac_earthing')} />
        <Fields form={form} rows={structure} />
      </Section>
      <Card>
        <FloatingTextInput label="Notes" multiline {...form.text('notes2')} />
      </Card>
    </>
  );
}

function Drawing({
  files: [drawing],
  onFileSelect,
}: {
  files: FileRecord[];
  onFileSelect: (files: FileRecord[]) => void;
}) {
  const draw = () =>
    push('DrawingScreen', {
      onGoBack: uri => onFileSelect([pngFile(uri)]),
    });
  return (
    <Card style={styles.card}>
      <AddRow title="Drawing" onPress={draw} />
      {drawing && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Open the drawing"
          onPress={() => void viewFile(drawing)}
          style={styles.frame}
        >
          <CustomImageComponent source={drawing} style={styles.drawing} />
        </Pressable>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 8 },
  frame: {
    alignSelf: 'flex-start',
    marginBottom: 6,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.grey,
    overflow: 'hidden',
  },
  drawing: { width: 150, height: 150 },
});
