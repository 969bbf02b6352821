import type { Answers } from '../engine/answers';

export const routesAnswers: Answers = {};
