import { projects } from '../data/projects';
import { type Answers, ok } from '../engine/answers';

// What was done last, newest first: on which project, which stage, by whom.
const done: [project: number, stage: string, icon: number, by: string, when: string][] = [
  [4711, 'Site survey completed', 8, 'Arjun Deshmane', '26-12-2026 09:40 AM'],
  [4712, 'Work order signed by the customer', 12, 'Lata Verghis', '24-12-2026 05:15 PM'],
  [4711, 'Visit scheduled', 19, 'Lata Verghis', '23-12-2026 11:05 AM'],
  [4713, 'Material dispatched', 20, 'Sunvale Stores and Logistics', '22-12-2026 02:30 PM'],
  [4716, 'Proposal sent', 11, 'Arjun Deshmane', '21-12-2026 06:20 PM'],
  [4711, 'Customer details entered', 1, 'Meera Raghunathan', '20-12-2026 08:12 PM'],
  [4718, 'Plant commissioned', 14, 'Arjun Deshmane', '19-12-2026 12:45 PM'],
  [4714, 'Remark added', 25, 'Vikram Ilangovan', '18-12-2026 04:00 PM'],
];

export const homeAnswers: Answers = {
  getLatestActivityOfProject: ({ fields, db, account }) => {
    const all = projects.of(db);
    const seen = account?.record.is_installer_rewamp
      ? all
      : all.filter(({ customer }) => account && customer === account.record.cus_id);
    const result = done.flatMap(([id, stage, stage_icon_id, stage_done_by, modified_time]) => {
      const project = seen.find(one => one.id === id);
      if (!project || (fields.project_id && fields.project_id !== String(id))) return [];
      return [{ id, name: project.name, stage, stage_icon_id, stage_done_by, modified_time }];
    });
    return ok({ result });
  },
};
