import type { Answers } from '../../engine/answers';
import { checklistAnswers } from './checklists';
import { installationAnswers } from './installations';

export const executionAnswers: Answers = { ...checklistAnswers, ...installationAnswers };
