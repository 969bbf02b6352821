import type { Answers } from '../engine/answers';

export const paymentsAnswers: Answers = {};
