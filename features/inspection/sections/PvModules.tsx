/*
 * Sets out eight questions with two options, the weather and a general note as data for
 * SectionScreen. The key lists below set the starting values and the order in which the record is
 * written. The order on the page is a separate one, which `blocks` gives and the checks follow, so
 * the message shown is for the topmost gap.
 */
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { each, given, type InspectionSection, question, remarksRow, yesOrNo } from './section';
import { SectionScreen } from './SectionScreen';

/**
 * A key left out here would have no default and would be dropped when a stored record opens, as
 * only the keys of `first` are taken from it.
 */
const answers = [
  'module_broken',
  'module_presence_snail',
  'pv_module_iec',
  'module_earting_done',
  'module_protection',
  'module_neat',
  'module_connector',
  'module_ele',
];

/**
 * These can't be derived with `remarksOn`: `module_earting_done` keeps its remark under
 * `module_earting_remark`, and the connector's remark comes before that of `module_neat`.
 */
const remarks = [
  'module_broken_remark',
  'module_presence_snail_remark',
  'pv_module_iec_remark',
  'module_earting_remark',
  'module_protection_remark',
  'module_connector_remark',
  'module_neat_remark',
  'module_ele_remark',
  'note_tab2',
];

const weathers = [
  { id: '1', text: t('clearSky') },
  { id: '2', text: t('cloudy') },
  { id: '3', text: t('hazy') },
  { id: '4', text: t('raining') },
];

const section: InspectionSection = {
  tab_id: '2',
  field: 'pvmodule_data',
  // Here '0' means No in the three yes-or-no questions and Not OK in the others. Both count as
  // answered, so a section that was never saved passes its checks untouched; the weather opens on
  // the fourth choice.
  first: () => ({ ...each(answers, '0'), weather: '4', ...each(remarks, '') }),
  blocks: [
    question(t('pvModuleComplyingIECCertificate'), 'pv_module_iec', { subQuestion: t('iecSubQuestion') }),
    question(t('areAnyPvModuleBroken'), 'module_broken', { options: yesOrNo }),
    question(t('presenceOfSnail'), 'module_presence_snail', { options: yesOrNo }),
    question(t('moduleEarthingQuestion'), 'module_earting_done', { options: yesOrNo, remark: 'module_earting_remark' }),
    question(t('moduleProtection'), 'module_protection', { subQuestion: 'Min. IP 65' }),
    question(t('moduleInterconnectionQuestion'), 'module_connector'),
    question(t('moduleNeatAndClean'), 'module_neat'),
    question(t('pvModulesElectricalConnections'), 'module_ele'),
    { rows: [{ name: 'weather', label: t('weather'), input: 'radio', choices: weathers, stacked: true }] },
    { rows: [remarksRow('note_tab2')] },
  ],
  checks: [
    given('pv_module_iec', 'Please Select PV Module complying IEC certificate'),
    given('module_broken', 'Please Select any Module broken?'),
    given('module_presence_snail', 'Please Select Presence of snail, trail, micro cracks, white patch, browning'),
    given('module_earting_done', 'Please Select Module Earthing Properly done?'),
    given('module_protection', 'Please Select Module Protection'),
    given('module_connector', 'Please Select if Module Interconnection cable connectors are protected'),
    given('module_neat', 'Please Select if PV modules are neat and clean'),
    given('module_ele', 'Please Select if PV Modules electrical connections are tight and secure'),
    given('weather', 'Please Select Weather Detail'),
  ],
};

/** The state of the installed modules, and the weather in which they were inspected. */
export const PvModules = ({ route }: ScreenProps<'PvModules'>) => <SectionScreen section={section} {...route.params} />;
