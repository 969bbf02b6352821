import type { Answers } from '../engine/answers';
import { attendanceAnswers } from './routes/attendance';
import { planAnswers } from './routes/plans';
import { stopAnswers } from './routes/stops';

export const routesAnswers: Answers = { ...attendanceAnswers, ...planAnswers, ...stopAnswers };
