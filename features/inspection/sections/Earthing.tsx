/*
 * Describes the earthing questions as data and leaves loading, drawing and saving to
 * SectionScreen. The section opens with `first` when the report holds no record for it; otherwise
 * the stored keys are taken and `read` turns the gaps into empty texts. Questions are plain rows,
 * while the conductor note and the pit cards are components placed among the blocks, and the pit
 * cards write to the same form. `hasArrester` decides both whether the arrester details are drawn
 * and whether they are checked, so the two can't disagree.
 */
import { StyleSheet, Text, View } from 'react-native';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { RadioChoice } from '#/ui/choices/RadioChoice';
import type { FieldRow } from '#/ui/form/Fields';
import type { Form } from '#/ui/form/useForm';
import { Section } from '#/ui/page/Section';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { type Answers, each, given, type InspectionSection, numberRow, question, typed } from './section';
import { SectionScreen } from './SectionScreen';

/**
 * Both the cards and the saved keys come from this list: three buildings with four pits each give
 * twelve pit keys, and a fourth building would add four more.
 */
const buildings = [1, 2, 3];

/**
 * These names are the record's keys, `builing` and `pit21` included. A stored answer is looked up
 * by its exact key, so a respelt name would open blank and be saved under another key.
 */
const pitsOf = (building: number) => [
  { name: `builing_b_pit1_${building}`, label: 'Body Earthing Pit-1' },
  { name: `builing_b_pit2_${building}`, label: 'Body Earthing Pit-2' },
  { name: `builing_l_pit1_${building}`, label: 'Lightning Earthing Pit-1' },
  { name: `builing_l_pit21_${building}`, label: 'Lightning Earthing Pit-2' },
];

// The other way round than everywhere else.
const connections = [
  { id: '0', text: t('ok') },
  { id: '1', text: t('notOk') },
];

/** A question whose answers are saved as their places, counted from 1. */
const oneOf = (name: string, label: string, texts: string[], stacked = false): FieldRow<Answers> => ({
  name,
  label,
  input: 'radio',
  choices: texts.map((text, index) => ({ id: index + 1, text })),
  stacked,
});

/**
 * The third choice, saved as '3', hides the arrester details and lifts their checks. Their answers
 * stay in the form and are still sent.
 */
const hasArrester = ({ lightning_arrester }: Answers) => lightning_arrester === '1' || lightning_arrester === '2';

const Standard = () => (
  <View style={[styles.row, styles.standard]}>
    <Text style={CommonStyles.regularBold}>{t('earthingConductor')}</Text>
    <Text style={CommonStyles.regular}>{t('asPerIs3043')}</Text>
  </View>
);

function EarthPits({ form }: { form: Form<Answers> }) {
  return buildings.map(building => (
    <Section key={building} title={`Building ${building}`}>
      <View style={styles.row}>
        <Text style={[CommonStyles.regular, styles.heading]}>Earth Pit</Text>
        <Text style={[CommonStyles.regular, styles.heading]}>Earth Strip Connection</Text>
      </View>
      {pitsOf(building).map(({ name, label }) => (
        <View key={name} role="group" accessibilityLabel={`Building ${building}, ${label}`} style={styles.row}>
          <Text style={[CommonStyles.regular, styles.pit]}>{label}</Text>
          <RadioChoice choices={connections} {...form.choice(name)} />
        </View>
      ))}
    </Section>
  ));
}

/**
 * An empty stored object counts as saved here, so the defaults of `first` are passed over: {}
 * opens with nothing chosen, and the first check stops the save.
 */
const section: InspectionSection = {
  tab_id: '8',
  field: 'earthing_data',
  mayBeStoredEmpty: true,
  // Copper, Chemical and the first arrester are chosen at the start, so the arrester details are
  // in view. The pits start as '', which is neither '0' nor '1', and stay unanswered until someone
  // picks.
  first: () => ({
    earth_conductor: '1',
    no_earthing: '',
    earthpit_constructor: '1',
    lightning_arrester: '1',
    lightning_arrester_2: '2',
    la_inst: '',
    ...each(
      buildings.flatMap(pitsOf).map(({ name }) => name),
      '',
    ),
  }),
  blocks: [
    {
      rows: [oneOf('earth_conductor', t('earthConductorMaterial'), ['Copper', 'Galvanized', 'MS', 'Aluminium'], true)],
    },
    { rows: [numberRow('no_earthing', t('totalNumberOfEarthing'))] },
    { Own: Standard },
    question('Earthpit Construction', 'earthpit_constructor', {
      options: ['Chemical', 'Charcoal-Salt'],
      remark: undefined,
    }),
    { rows: [oneOf('lightning_arrester', t('lightningArresterLa'), [t('frankinRode'), t('es'), t('naIf')])] },
    {
      when: hasArrester,
      rows: [
        oneOf('lightning_arrester_2', t('lightningArresterIec'), [t('ok'), t('notOk'), t('naIf')]),
        numberRow('la_inst', 'LA height from Installation (in m)'),
      ],
    },
    { Own: EarthPits },
  ],
  checks: [
    given('earth_conductor', 'Please Select Earth Conductor Material'),
    typed('no_earthing', 'Please enter Total Nos. of Earthing'),
    given('earthpit_constructor', 'Please Select Earthpit Construction'),
    given('lightning_arrester', 'Please Select Lightning Arrester (LA)'),
    answers => hasArrester(answers) && !answers.lightning_arrester_2 && 'Please Select Lightning Arrester (IEC)',
    answers => hasArrester(answers) && !answers.la_inst?.trim() && 'Please enter LA height from Installation',
  ],
  // All of its keys go out, also those that the stored record lacks.
  read: answers => each(Object.keys(answers), name => answers[name] ?? ''),
};

/** The earthing and the lightning arrester, and the earth pits of three buildings. */
export const Earthing = ({ route }: ScreenProps<'Earthing'>) => <SectionScreen section={section} {...route.params} />;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  standard: { flexWrap: 'wrap', paddingHorizontal: 14 },
  heading: { color: colors.textGray },
  pit: { flex: 1 },
});
