import { type Answers, type Ask, refused } from '../engine/answers';
import { documentAnswers } from './backoffice/documents';
import { enquiryAnswers } from './backoffice/enquiries';
import { listAnswers } from './backoffice/lists';
import { lookupAnswers } from './backoffice/lookups';

const all = { ...lookupAnswers, ...listAnswers, ...enquiryAnswers, ...documentAnswers };

export const backofficeAnswers: Answers = Object.fromEntries(
  Object.entries(all).map(([operation, answer]) => [
    operation,
    (ask: Ask) => (ask.account?.role === 'admin' ? answer(ask) : refused('Please sign in to the back office.')),
  ]),
);
