import type { Answers } from '../engine/answers';

export const backofficeAnswers: Answers = {};
