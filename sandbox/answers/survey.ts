import type { Answers } from '../engine/answers';

export const surveyAnswers: Answers = {};
