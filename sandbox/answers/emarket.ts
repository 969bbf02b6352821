import type { Answers } from '../engine/answers';

export const emarketAnswers: Answers = {};
