import type { Answers } from '../engine/answers';

export const costingAnswers: Answers = {};
