import type { Answers } from '../engine/answers';
import { cartAnswers } from './emarket/cart';
import { catalogueAnswers } from './emarket/catalogue';
import { historyAnswers } from './emarket/history';
import { quoteAnswers } from './emarket/quote';

export const emarketAnswers: Answers = { ...catalogueAnswers, ...cartAnswers, ...quoteAnswers, ...historyAnswers };
