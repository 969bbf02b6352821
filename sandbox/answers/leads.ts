import type { Answers } from '../engine/answers';
import { enquiryAnswers } from './leads/enquiry';
import { leadAnswers } from './leads/lead';
import { offerAnswers } from './leads/offers';
import { proposalAnswers } from './leads/proposal';

export const leadsAnswers: Answers = { ...enquiryAnswers, ...leadAnswers, ...offerAnswers, ...proposalAnswers };
