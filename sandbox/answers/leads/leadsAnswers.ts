import type { Answers } from '../../engine/answers';
import { enquiryAnswers } from './enquiry';
import { leadAnswers } from './lead';
import { offerAnswers } from './offers';
import { proposalAnswers } from './proposal';

export const leadsAnswers: Answers = { ...enquiryAnswers, ...leadAnswers, ...offerAnswers, ...proposalAnswers };
