import type { Answers } from '../engine/answers';
import { detailedAnswers } from './survey/detailed';
import { hubAnswers } from './survey/hub';
import { quickAnswers } from './survey/quick';

export const surveyAnswers: Answers = { ...quickAnswers, ...hubAnswers, ...detailedAnswers };
