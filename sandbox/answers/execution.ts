import type { Answers } from '../engine/answers';

export const executionAnswers: Answers = {};
