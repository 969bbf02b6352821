import type { Answers } from '../../engine/answers';
import { cartAnswers } from './cart';
import { catalogueAnswers } from './catalogue';
import { historyAnswers } from './history';
import { quoteAnswers } from './quote';

export const emarketAnswers: Answers = { ...catalogueAnswers, ...cartAnswers, ...quoteAnswers, ...historyAnswers };
