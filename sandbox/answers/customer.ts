import type { Answers } from '../engine/answers';
import { applicationAnswers } from './customer/applications';
import { helpDeskAnswers } from './customer/helpDesk';
import { hubAnswers } from './customer/hub';
import { installerAnswers } from './customer/installers';

export const customerAnswers: Answers = {
  ...helpDeskAnswers,
  ...installerAnswers,
  ...hubAnswers,
  ...applicationAnswers,
};
