import type { Answers } from '../engine/answers';
import { checklistAnswers } from './execution/checklists';
import { installationAnswers } from './execution/installations';

export const executionAnswers: Answers = { ...checklistAnswers, ...installationAnswers };
