import type { Answers } from '../engine/answers';
import { enquiryAnswers } from './leads/enquiry';

export const leadsAnswers: Answers = { ...enquiryAnswers };
