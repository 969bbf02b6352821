import type { Answers } from '../../engine/answers';
import { enquiryListAnswers } from './enquiries';
import { followUpAnswers } from './followUps';
import { taskFormAnswers } from './tasks';
import { visitAnswers } from './visits';

export const crmAnswers: Answers = { ...enquiryListAnswers, ...followUpAnswers, ...taskFormAnswers, ...visitAnswers };
