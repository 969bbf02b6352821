import type { Answers } from '../engine/answers';

export const customerAnswers: Answers = {};
