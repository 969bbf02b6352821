import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { clockText } from '../clockText';
import {
  type Answers,
  type Check,
  each,
  firstOrSecond,
  given,
  type InspectionSection,
  question,
  remarksOn,
  typed,
} from './section';
import { SectionScreen } from './SectionScreen';
import { isThreePhase, SINGLE_PHASE, THREE_PHASE, VoltageMeasurement } from './VoltageMeasurement';

const questions = [
  question(t('acdbInstallation'), 'acdb_ins', { options: ['Outdoor', 'Indoor'] }),
  question(t('mcbMccbRccbProtection'), 'acdb_mcb'),
  question(t('surgeProtectionDeviceAvailable'), 'acdb_surge'),
  question(t('acdbInstalledProperly'), 'acdb_installed'),
  question(t('cablesTerminatedproperlythroughgladsOnGlandPlate'), 'acdb_cables'),
];
const codes = questions.map(({ name }) => name);
const readings = ['r_n', 'y_n', 'b_n', 'r_irms', 'r_power', 'r_fre', 'r_pf'];
const ofThreePhases = [
  'y_irms',
  'b_irms',
  't_irms',
  'y_power',
  'b_power',
  't_power',
  'y_fre',
  'b_fre',
  't_fre',
  'y_pf',
  'b_pf',
  't_pf',
];

const inPhase =
  (phase: string, check: Check): Check =>
  answers =>
    answers.acdb_phase === phase && check(answers);

/** The voltage of a single phase has no key of its own: it travels as R-N while that is empty. */
function write({ phaseToPhaseVoltage, time = '', ...answers }: Answers) {
  const [hour, minute] = time.split(':').map(Number);
  const singlePhase = {
    r_n: answers.r_n?.trim() ? answers.r_n : phaseToPhaseVoltage,
    ...each(ofThreePhases, undefined),
  };
  return { ...answers, ...(!isThreePhase(answers) && singlePhase), acdb_time: { hour, minute } };
}

const section: InspectionSection = {
  tab_id: '5',
  field: 'acdb_data',
  alwaysLoads: true,
  first: () => ({
    ...each([...codes, ...remarksOn(codes)], ''),
    acdb_phase: SINGLE_PHASE,
    ...each([...readings, ...ofThreePhases, 'phaseToPhaseVoltage', 'time'], ''),
  }),
  blocks: [...questions, { Own: VoltageMeasurement }],
  checks: [
    given('acdb_ins', 'Please Select ACDB Installation'),
    given('acdb_mcb', 'Please Select MCB/MCCB/RCCB Protection'),
    given('acdb_surge', 'Please Select Surge Protection Device Available'),
    given('acdb_installed', 'Please Select ACDB Installed Properly'),
    given('acdb_cables', 'Please Select Cables Terminated Properly through Glands on Gland Plate'),
    inPhase(SINGLE_PHASE, given('phaseToPhaseVoltage', 'Please enter Phase Voltage')),
    inPhase(THREE_PHASE, typed('r_n', 'Please enter R-N Phase Voltage')),
    inPhase(THREE_PHASE, given('y_n', 'Please enter Y-N Phase Voltage')),
    inPhase(THREE_PHASE, given('b_n', 'Please enter B-N Phase Voltage')),
    given('time', 'Please Select Time'),
  ],
  read: (answers, stored) => ({
    ...firstOrSecond(codes, answers),
    acdb_phase: isThreePhase(answers) ? THREE_PHASE : SINGLE_PHASE,
    phaseToPhaseVoltage: isThreePhase(answers) ? '' : answers.r_n,
    time: clockText(stored.acdb_time),
  }),
  write,
};

/** The AC distribution box, and what was measured at it. */
export const ACDB = ({ route }: ScreenProps<'ACDB'>) => <SectionScreen section={section} {...route.params} />;
