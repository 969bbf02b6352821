import { type Answers, type Ask, refused } from '../../engine/answers';
import { documentAnswers } from './documents';
import { enquiryAnswers } from './enquiries';
import { listAnswers } from './lists';
import { lookupAnswers } from './lookups';

const all = { ...lookupAnswers, ...listAnswers, ...enquiryAnswers, ...documentAnswers };

export const backofficeAnswers: Answers = Object.fromEntries(
  Object.entries(all).map(([operation, answer]) => [
    operation,
    (ask: Ask) => (ask.account?.role === 'admin' ? answer(ask) : refused('Please sign in to the back office.')),
  ]),
);
