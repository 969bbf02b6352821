import type { Answers } from '../../engine/answers';
import { attendanceAnswers } from './attendance';
import { planAnswers } from './plans';
import { stopAnswers } from './stops';

export const routesAnswers: Answers = { ...attendanceAnswers, ...planAnswers, ...stopAnswers };
