import type { Answers } from '../engine/answers';

export const shadowAnswers: Answers = {};
