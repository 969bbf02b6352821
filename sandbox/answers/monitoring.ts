import type { Answers } from '../engine/answers';

export const monitoringAnswers: Answers = {};
