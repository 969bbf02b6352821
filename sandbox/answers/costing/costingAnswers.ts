import type { Answers } from '../../engine/answers';
import { calculatorAnswers } from './calculator';
import { commercialAnswers } from './commercial';
import { termsAnswers } from './terms';

export const costingAnswers: Answers = { ...commercialAnswers, ...calculatorAnswers, ...termsAnswers };
