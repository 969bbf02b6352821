import { t } from '#/core/i18n/translate';

export const YES = '1';
export const NO = '0';

/** The answers to a question that the server keeps as a flag. */
export const yesOrNo = [
  { id: YES, text: t('yes') },
  { id: NO, text: t('no') },
];
