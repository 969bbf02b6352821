import { branches } from '../../data/branches';
import { coworkers, departments, teams } from '../../data/coworkers';
import { type Answers, ok, refused, withText } from '../../engine/answers';
import { byId, remove, table } from '../../engine/table';
import { aboutProject } from '../aboutProject';

type Entry = { stageID: number; coworker: string };

/** Who works in which department of a project. Until that is said, those assigned work in all of theirs. */
const assignments = table<{ id: number; entries: Entry[] }>('assignments', () => []);

const idsIn = (entry: Entry | undefined) => entry?.coworker.split(',').map(Number) ?? [];

export const assignmentAnswers: Answers = {
  getAssignProjectBranchList: () => ok({ data: withText(branches) }),

  getAssignBranchList: aboutProject('project_id', ({ branchId }) =>
    ok({ data: { branch_id: String(branchId ?? '') } }),
  ),

  saveAssignProjectBranch: aboutProject('project_id', (project, { fields }) => {
    const branch = byId(branches, fields.branch_id);
    if (!branch) return refused('This branch does not exist any more.');
    project.branchId = branch.id;
    return { type: 'Ok', msg: 'Branch assigned.' };
  }),

  buisnessDeveloperList: aboutProject('project_id', (project, { db }) => {
    const said = byId(assignments.of(db), project.id)?.entries;
    const result = departments.map(({ id, name }) => {
      const assigned = said ? idsIn(said.find(({ stageID }) => stageID === id)) : project.assigned;
      const childs = coworkers
        .filter(coworker => coworker.departments.includes(name))
        .map(coworker => ({
          coworkerid: coworker.id,
          coworker: coworker.name,
          email: coworker.email,
          selected: Number(assigned.includes(coworker.id)),
        }));
      const err_msg = childs.length ? '' : 'No co-worker in this department.';
      return { id, label: name, has_child: childs.length > 0, childs, err_msg };
    });
    return ok({ result, teamListData: withText(teams) });
  }),

  getTeamCustomerData: ({ fields }) => {
    const team = byId(teams, fields.team_id);
    return team ? ok({ result: team.members.map(String) }) : refused('This team does not exist any more.');
  },

  projectAssignBd: aboutProject('projects_id', (project, { fields, db }) => {
    const entries: Entry[] = JSON.parse(fields.assign_customer_ids ?? '[]');
    const rows = assignments.of(db);
    remove(rows, byId(rows, project.id));
    rows.push({ id: project.id, entries });
    project.assigned = [...new Set(entries.flatMap(idsIn))];
    return ok({ msg: 'Project assigned.' });
  }),
};
