import type { Answers } from '../../engine/answers';
import { planAnswers } from './plan';
import { requestAnswers } from './requests';
import { workOrderAnswers } from './workOrder';

export const paymentsAnswers: Answers = { ...workOrderAnswers, ...planAnswers, ...requestAnswers };
