import { SOMETHING_WENT_WRONG } from '#/core/api/tell';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { each, given, type InspectionSection, numberRow, okOrNot, remarksRow, typed, yesOrNo } from './section';
import { SectionScreen } from './SectionScreen';

const section: InspectionSection = {
  tab_id: '9',
  field: 'cables_data',
  offline: SOMETHING_WENT_WRONG,
  first: () => ({
    ...each(['solar_dc_cable_uv', 'solar_dc_cable_multi', 'voltage_grade', 'ac_cable_insulation'], '0'),
    ...each(['string_cab_size', 'string_ac_cab1', 'string_ac_cab2'], ''),
    ...each(['is_installed', 'is_per_specification'], '0'),
    note_tab9: '',
  }),
  blocks: [
    { question: t('solarDcCable'), subQuestion: t('uvProtected'), name: 'solar_dc_cable_uv', options: okOrNot },
    {
      question: t('solarDcCable'),
      subQuestion: t('multiStrandedTinedCopper'),
      name: 'solar_dc_cable_multi',
      options: okOrNot,
    },
    { question: t('voltageGrade'), subQuestion: t('600/1000'), name: 'voltage_grade', options: okOrNot },
    { question: t('acCableInsulation'), name: 'ac_cable_insulation', options: [t('pvc'), t('xlpe')] },
    {
      rows: [
        numberRow('string_cab_size', t('stringCableSizeMm2')),
        numberRow('string_ac_cab1', t('acCableSizesMm2')),
        numberRow('string_ac_cab2', t('acCableSizesMm2')),
      ],
    },
    { title: t('siteImage1PvPlantPhoto'), photo: 'site_img1' },
    { title: t('siteImage2WithConsumer'), photo: 'site_img2' },
    { heading: t('observation') },
    { question: t('isSystemInstalled'), name: 'is_installed', options: yesOrNo },
    { question: 'Specification', name: 'is_per_specification', options: yesOrNo },
    { rows: [remarksRow('note_tab9')] },
  ],
  checks: [
    given('solar_dc_cable_uv', 'Please Select Solar DC Cable(UV Protected)'),
    given('solar_dc_cable_multi', 'Please Select Solar DC Cable(Multi stranded Tined Copper)'),
    given('voltage_grade', 'Please Select Voltage Grade'),
    given('ac_cable_insulation', 'Please Select AC cable Insulation'),
    typed('string_cab_size', 'Please enter String Cable Size (mm2)'),
    typed('string_ac_cab1', 'Please enter AC Cable Sizes (mm2)'),
    given('is_installed', 'Please Select Is System Installed?'),
    given('is_per_specification', 'Please Select Specification'),
  ],
};

/** The cables, two photos of the site, and the inspector's closing observation. */
export const Cables = ({ route }: ScreenProps<'Cables'>) => <SectionScreen section={section} {...route.params} />;
