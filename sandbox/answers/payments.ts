import type { Answers } from '../engine/answers';
import { planAnswers } from './payments/plan';
import { requestAnswers } from './payments/requests';
import { workOrderAnswers } from './payments/workOrder';

export const paymentsAnswers: Answers = { ...workOrderAnswers, ...planAnswers, ...requestAnswers };
