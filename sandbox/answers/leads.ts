import type { Answers } from '../engine/answers';

export const leadsAnswers: Answers = {};
