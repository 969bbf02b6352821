import { coworkerName } from '../../data/coworkers';
import { dayAndClockTime } from '../../data/days';
import { projectsOf } from '../../data/projects';
import { activities } from '../../data/stages/activities';
import { type Answers, ok } from '../../engine/answers';
import { byId } from '../../engine/table';
import { dashboardAnswers } from './dashboard';
import { notificationsAnswers } from './notifications';

export const homeAnswers: Answers = {
  ...dashboardAnswers,
  ...notificationsAnswers,
  getLatestActivityOfProject: ({ fields, db, account }) => {
    const seen = projectsOf(db, account);
    const result = activities().flatMap(({ projectId: id, text, icon, by, at }) => {
      const project = byId(seen, id);
      if (!project || (fields.project_id && fields.project_id !== String(id))) return [];
      return [
        {
          id,
          name: project.name,
          stage: text,
          stage_icon_id: icon,
          stage_done_by: coworkerName(by),
          modified_time: dayAndClockTime(at),
        },
      ];
    });
    return ok({ result });
  },
};
