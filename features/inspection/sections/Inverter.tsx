/*
 * Asks for the month and year of manufacture, the protection and the installation of an inverter,
 * and hands them to SectionScreen. In the form all answers are texts; `read` makes the date and
 * the codes usable when a stored record opens, and `write` turns them into numbers just before the
 * save. `write` converts without checking, so it relies on `first` or `read` having filled those
 * keys.
 */
import { Text } from 'react-native';
import { SOMETHING_WENT_WRONG } from '#/core/api/tell';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { CustomMonthYear } from '#/ui/dates/CustomMonthYear';
import { Fields } from '#/ui/form/Fields';
import type { Form } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import {
  type Answers,
  each,
  firstOrSecond,
  type InspectionSection,
  numberRow,
  question,
  remarksOn,
  remarksRow,
} from './section';
import { SectionScreen } from './SectionScreen';

const questions = [
  question(t('inverterInstallation'), 'inverter_installation'),
  question(t('automaticOperationIncludingWakeUpSynchronizationAndShutDown'), 'inverter_wakeup'),
  question(t('antiIslandingProtection'), 'inverter_anti'),
  question(t('builtInMeterAndDataLogger'), 'inverter_builtin'),
  question(t('markingOfInverterCapacityRatingTechnicalSpecification'), 'inverter_marketing'),
  question(t('inverterProperlyInstalled'), 'inverter_installed'),
  question(t('cablesTerminatedProperlyCrimpingAndLugging'), 'inverter_cables_ter'),
  question(t('dcDisconnectAvailable'), 'inverter_dc_dis'),
  question(t('terminalEarthingEffectivelyEarthed'), 'inverter_ter_ear'),
];
/**
 * `first`, `read` and `write` all draw on this list, so a question added above gets a default and
 * is saved as a number without further edits.
 */
const codes = questions.map(({ name }) => name);

/** Unlike the other sections, this one saves its choices as numbers. */
const numbers = ['month_manufacturing', 'year_manufacturing', ...codes];

/**
 * `getMonth` counts from 0, so March 2023 gives '3' and '2023'.
 */
const manufacturedIn = (date: Date) => ({
  month_manufacturing: String(date.getMonth() + 1),
  year_manufacturing: String(date.getFullYear()),
});

/**
 * Gives no date unless both parts are usable: a missing key becomes NaN and '' becomes 0, and both
 * fail the comparisons. '3' and '2023' give 1 March 2023.
 */
function dateOf({ month_manufacturing, year_manufacturing }: Answers) {
  const [month, year] = [Number(month_manufacturing), Number(year_manufacturing)];
  return month >= 1 && month <= 12 && year > 0 ? new Date(year, month - 1, 1) : undefined;
}

function Manufacture({ form }: { form: Form<Answers> }) {
  return (
    <Card>
      <Text style={CommonStyles.regularBold}>{t('yearOfManufacturing')}</Text>
      <CustomMonthYear selectedDate={dateOf(form.values)} onDateSelect={date => form.change(manufacturedIn(date))} />
      <Fields form={form} rows={[remarksRow('year_manufacturing_remark')]} />
    </Card>
  );
}

const section: InspectionSection = {
  tab_id: '7',
  field: 'invertertab_data',
  alwaysLoads: true,
  offline: SOMETHING_WENT_WRONG,
  first: () => ({
    ...manufacturedIn(new Date()),
    ...each(codes, '0'),
    ...each(remarksOn(['year_manufacturing', 'inverter_protection', ...codes]), ''),
    inverter_protection: '',
  }),
  blocks: [
    { Own: Manufacture },
    {
      title: t('inverterIPProtection'),
      rows: [numberRow('inverter_protection', t('inverterIPProtection')), remarksRow('inverter_protection_remark')],
    },
    ...questions,
  ],
  // A record without a usable date opens with the current month, and a code that it lacks becomes
  // '0'.
  read: answers => ({ ...manufacturedIn(dateOf(answers) ?? new Date()), ...firstOrSecond(codes, answers) }),
  // The numbers are laid over the answers, so the keys keep their places. `inverter_protection`
  // isn't among them and stays a text: '65' goes out as "65", while a code of '1' goes out as 1.
  write: answers => ({ ...answers, ...each(numbers, name => Number(answers[name])) }),
};

/** The inverter: its age, its protection and how it is installed. */
export const Inverter = ({ route }: ScreenProps<'Inverter'>) => <SectionScreen section={section} {...route.params} />;
