import type { Answers } from '../../engine/answers';
import { detailedAnswers } from './detailed';
import { hubAnswers } from './hub';
import { quickAnswers } from './quick';

export const surveyAnswers: Answers = { ...quickAnswers, ...hubAnswers, ...detailedAnswers };
