import type { Answers } from '../engine/answers';
import { enquiryListAnswers } from './crm/enquiries';
import { followUpAnswers } from './crm/followUps';
import { taskFormAnswers } from './crm/tasks';
import { visitAnswers } from './crm/visits';

export const crmAnswers: Answers = { ...enquiryListAnswers, ...followUpAnswers, ...taskFormAnswers, ...visitAnswers };
