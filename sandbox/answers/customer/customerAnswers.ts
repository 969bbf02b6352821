import type { Answers } from '../../engine/answers';
import { applicationAnswers } from './applications';
import { helpDeskAnswers } from './helpDesk';
import { hubAnswers } from './hub';
import { installerAnswers } from './installers';

export const customerAnswers: Answers = {
  ...helpDeskAnswers,
  ...installerAnswers,
  ...hubAnswers,
  ...applicationAnswers,
};
