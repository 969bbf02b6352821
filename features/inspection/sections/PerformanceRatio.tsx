/*
 * Collects six measured figures and the ticked reasons for a low yield, for SectionScreen to load
 * and save. The figures are plain number rows, while the reasons have a component of their own, in
 * which each tick stores the number of its reason. `isTicked` interprets that value both when a
 * record opens and when a box is drawn, so the two agree on what counts as unticked.
 */
import { Text } from 'react-native';
import { SOMETHING_WENT_WRONG } from '#/core/api/tell';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { CustomCheckBox } from '#/ui/choices/CustomCheckBox';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import type { Form } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { type Answers, each, given, type InspectionSection, numberRow } from './section';
import { SectionScreen } from './SectionScreen';

/**
 * In the order of the record; the page asks for the number of modules before their efficiency.
 */
const measurements = [
  'actual_energy_gen',
  'irradiance',
  'module_area',
  'module_efficiency',
  'total_pv_modules',
  'performance_ratio_sys',
];

/** A reason that is ticked is saved as its number, and otherwise as "0". */
const reasons = [
  'Modules are not cleaned',
  'Inverter efficiency is low',
  'Modules are damaged',
  'System loss is high',
  'PV area under Shadow',
  'Wrong tilt or orientation',
  'Other',
].map((title, index) => ({ title, name: `technical_reason_${index + 1}`, number: String(index + 1) }));
const reasonNames = reasons.map(({ name }) => name);

/**
 * Works by exclusion: a text outside the list is a tick, so '3' counts and ' 0 ' doesn't. A
 * missing key falls back to '' and is unticked.
 */
const isTicked = (value = '') => !['', '0', 'false', 'null', 'undefined'].includes(value.trim());

function TechnicalReasons({ form }: { form: Form<Answers> }) {
  return (
    <Card>
      <Text style={CommonStyles.regularBold}>{t('technicalReason')}</Text>
      {reasons.map(({ title, name, number }) => {
        const ticked = isTicked(form.values[name]);
        // Ticking reason 2 writes '2' and unticking it writes '0', so its key stays in the record
        // either way.
        const toggle = () => form.change({ [name]: ticked ? '0' : number });
        return <CustomCheckBox key={name} title={title} checked={ticked} onPress={toggle} />;
      })}
      <FloatingTextInput label="Reason" {...form.text('other_text')} />
    </Card>
  );
}

/**
 * The last check compares the leading number of the ratio: '101%' gives 101 and is refused, while
 * 100 passes. An empty ratio has already been caught by the check before it.
 */
const section: InspectionSection = {
  tab_id: '6',
  field: 'performance_data',
  alwaysLoads: true,
  offline: SOMETHING_WENT_WRONG,
  first: () => ({ ...each(measurements, ''), ...each(reasonNames, '0'), other_text: '' }),
  blocks: [
    {
      rows: [
        numberRow('actual_energy_gen', t('instantaneousACPowerInWattAtInverter')),
        numberRow('irradiance', t('instantaneousIrradiance')),
        numberRow('module_area', t('moduleArea')),
        numberRow('total_pv_modules', t('totalNumberOfModules')),
        numberRow('module_efficiency', t('moduleEfficiencyIn')),
        numberRow('performance_ratio_sys', t('performanceRatioOfTheSystemInstantaneous')),
      ],
    },
    { Own: TechnicalReasons },
  ],
  checks: [
    given('actual_energy_gen', 'Enter AC Power at Inverter'),
    given('irradiance', 'Enter Irradiance (kW)'),
    given('module_area', 'Enter Module Area'),
    given('module_efficiency', 'Enter Module Efficiency'),
    given('total_pv_modules', 'Enter Total Number of Modules'),
    given('performance_ratio_sys', 'Enter Performance Ratio of the System'),
    ({ performance_ratio_sys = '' }) =>
      parseFloat(performance_ratio_sys) > 100 && "The value can't be above 100%. Recheck the data entered",
  ],
  // Touches the reasons alone: a missing or unticked one becomes '0' and a ticked one keeps its
  // stored text. Figures that the record lacks stay missing, and the checks ask for them.
  read: answers => each(reasonNames, name => (isTicked(answers[name]) ? answers[name] : '0')),
};

/** What the plant yields at the moment of its inspection, and why it isn't more. */
export const PerformanceRatio = ({ route }: ScreenProps<'PerformanceRatio'>) => (
  <SectionScreen section={section} {...route.params} />
);
