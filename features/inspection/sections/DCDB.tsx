import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { each, firstOrSecond, type InspectionSection, question, remarksOn } from './section';
import { SectionScreen } from './SectionScreen';

const questions = [
  question(t('dcdbInstallation'), 'dcdb_ins', { options: ['Outdoor', 'Indoor'] }),
  question(t('fuseMcbMccbProtection'), 'mccb_pro'),
  question(t('surgeProtectionDeviceAvailable'), 'surge_protection'),
  question(t('dcdbInstalledAndMountedProperly'), 'dcdb_mounted'),
  question(t('cablesTerminatedproperlythroughgladsOnGlandPlate'), 'cables_terminated'),
];
const codes = questions.map(({ name }) => name);

const section: InspectionSection = {
  tab_id: '4',
  field: 'dcdb_data',
  first: () => each([...codes, ...remarksOn(codes)], ''),
  blocks: questions,
  read: answers => firstOrSecond(codes, answers),
  write: answers => ({ ...answers, ...firstOrSecond(codes, answers) }),
};

/** The DC distribution box. */
export const DCDB = ({ route }: ScreenProps<'DCDB'>) => <SectionScreen section={section} {...route.params} />;
