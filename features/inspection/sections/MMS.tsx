/*
 * Lists the questions on the mounting structure and its lowest and highest height, and leaves
 * loading and saving to SectionScreen. The record needs no conversion: the answers go out as the
 * form holds them, and keys that a stored record lacks stay out. The checks cover the five
 * choices; heights, remarks and notes may stay empty.
 */
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { each, given, type InspectionSection, numberRow, question, remarksOn, remarksRow } from './section';
import { SectionScreen } from './SectionScreen';

const answers = ['structure_material', 'stainless', 'thickness', 'structure_ins', 'structure_found'];
const heights = ['mms_min_height', 'mms_max_height'];

const section: InspectionSection = {
  tab_id: '3',
  field: 'mms_data',
  // '0' is the second option and not an empty answer, so a section that was never saved opens with
  // Not OK chosen and passes all five checks. They stop a stored record that lacks a choice: with
  // just `structure_material` and `stainless` in it, the save ends at `thickness`.
  first: () => ({
    ...each(answers, '0'),
    ...each([...heights, ...remarksOn([...answers, ...heights]), 'note_tab3'], ''),
  }),
  blocks: [
    question(t('structureMaterial'), 'structure_material', { subQuestion: t('hotDipIron') }),
    question(t('fastners'), 'stainless', { subQuestion: t('stainlessSteel') }),
    question(t('structureSteelThickness'), 'thickness', { subQuestion: t('structureSteelThicknessSubQUestion') }),
    question(t('structureProperlyInstalled'), 'structure_ins'),
    question(t('structureGrountingFoundation'), 'structure_found'),
    {
      title: t('minimumHeightOfPVModulesInMeter'),
      rows: [numberRow('mms_min_height', t('minimumHeightInMeter')), remarksRow('mms_min_height_remark')],
    },
    {
      title: t('maximumHeightOfPVModulesInMeter'),
      rows: [numberRow('mms_max_height', t('maximumHeightInMeter')), remarksRow('mms_max_height_remark')],
    },
    { rows: [{ name: 'note_tab3', label: t('notes') }] },
  ],
  checks: [
    given('structure_material', 'Please Select Structure Material'),
    given('stainless', 'Please Select Fasteners'),
    given('thickness', 'Please Select Structure Steel Thickness'),
    given('structure_ins', 'Please Select Structure Properly Installed'),
    given('structure_found', 'Please Select Structure Foundation Grouting'),
  ],
};

/** The structure that carries the modules. */
export const MMS = ({ route }: ScreenProps<'MMS'>) => <SectionScreen section={section} {...route.params} />;
