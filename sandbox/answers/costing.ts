import type { Answers } from '../engine/answers';
import { calculatorAnswers } from './costing/calculator';
import { commercialAnswers } from './costing/commercial';
import { termsAnswers } from './costing/terms';

export const costingAnswers: Answers = { ...commercialAnswers, ...calculatorAnswers, ...termsAnswers };
