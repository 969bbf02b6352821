import { formatDay, formatTime, parseDay, yearFirst } from '#/core/values/dates';
import { projectOrLead } from '../../data/leads';
import { visitPurposes, visits, visitsOf } from '../../data/staff/visits';
import { type Answers, ok, refused } from '../../engine/answers';
import { byId, nextId } from '../../engine/table';

const NO_PROJECT = 'Project not found.';
const NO_VISIT = 'Visit not found.';

export const visitAnswers: Answers = {
  scheduleVisitsList: ({ fields, db }) => {
    const site = projectOrLead(db, fields.project_id)?.site;
    if (!site) return refused(NO_PROJECT);
    const result = visitsOf(db, fields.project_id).map(({ id, at, purposeId, state }) => ({
      sid: id,
      s_date: yearFirst(formatDay(at)),
      s_time: formatTime(at),
      schedule_purpose_id: String(purposeId),
      schedule_visit_purpose: byId(visitPurposes, purposeId)?.name,
      address: site.address,
      latitude: String(site.latitude ?? ''),
      longitude: String(site.longitude ?? ''),
      is_completion: Number(state === 'acknowledged'),
      is_reschedule: Number(state === 'planned'),
      is_acknowledge: Number(state === 'planned'),
    }));
    return ok(result.length ? { result } : {});
  },

  scheduleVisit: ({ fields, db }) => {
    const { hours, min } = JSON.parse(fields.s_time ?? '{}');
    const at = parseDay(`${fields.s_date} ${hours}:${min}`);
    const purposeId = byId(visitPurposes, fields.schedule_purpose_id)?.id;
    if (!projectOrLead(db, fields.project_id)) return refused(NO_PROJECT);
    if (!at || !purposeId) return refused('Please select the purpose and the time of the visit.');

    const rows = visits.of(db);
    if (!('sid' in fields)) {
      rows.push({ id: nextId(rows, 'id'), projectId: Number(fields.project_id), purposeId, at, state: 'planned' });
      return ok({ msg: 'Visit scheduled.' });
    }
    const visit = byId(rows, fields.sid);
    if (!visit) return refused(NO_VISIT);
    Object.assign(visit, { purposeId, at });
    return ok({ msg: 'Visit re-scheduled.' });
  },

  updateStatusScheduledVisit: ({ fields, db }) => {
    const visit = byId(visits.of(db), fields.sid);
    if (!visit) return refused(NO_VISIT);
    visit.state = fields.action === 'completion' ? 'completed' : 'acknowledged';
    return ok({ msg: `Visit ${visit.state}.` });
  },
};
