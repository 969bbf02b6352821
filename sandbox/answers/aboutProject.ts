import { projectOrLead } from '../data/leads';
import type { Project } from '../data/projects';
import { type Ask, type GivenAnswer, refused } from '../engine/answers';

/** An answer about the project that a field of the request names. One that is gone is refused. */
export const aboutProject = (field: string, answer: (project: Project, ask: Ask) => GivenAnswer) => (ask: Ask) => {
  const project = projectOrLead(ask.db, ask.fields[field]);
  return project ? answer(project, ask) : refused('This project does not exist any more.');
};
