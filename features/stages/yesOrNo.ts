import { t } from '#/core/i18n/translate';

export const yesOrNo = [
  { id: '1', text: t('yes') },
  { id: '0', text: t('no') },
];
