import type { Answers } from '../engine/answers';

export const crmAnswers: Answers = {};
