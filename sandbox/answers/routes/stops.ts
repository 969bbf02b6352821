import { dayAndClockTime } from '../../data/days';
import { projectOrLead } from '../../data/leads';
import { type Leg, nextStop, type Route, type RouteEnd, routes, statusOf, type Stop } from '../../data/staff/routes';
import { type Answers, type Ask, ok, refused } from '../../engine/answers';
import { byId, type Db } from '../../engine/table';
import { kilometres, NO_ROUTE, siteRecord, totalOf, travelTime } from './figures';

const NOT_ITS_TURN = 'This stop is not the next one.';

const onward = ({ metres, seconds }: Leg) => ({
  distanceToNext: kilometres(metres),
  durationToNextweb: travelTime(seconds),
});

const endRecord = ({ title, address, latitude, longitude }: RouteEnd) => ({
  name: title,
  address,
  latitude,
  longitude,
});

function stopRecord(db: Db, route: Route, stop: Stop) {
  const site = siteRecord(db, stop.projectId);
  return {
    id: stop.id,
    project_lead_id: String(stop.projectId),
    ...site,
    mobile: projectOrLead(db, stop.projectId)?.contact.mobile ?? '',
    route_type: site.search_type === 2 ? 'Lead' : 'Project',
    start_time: stop.started ? dayAndClockTime(stop.started) : '-',
    end_time: stop.ended ? dayAndClockTime(stop.ended) : '-',
    comments: stop.remarks ?? null,
    reason_id: stop.reasonId ?? null,
    remark_photo: stop.photo ?? '',
    status: stop.status,
    is_start: Number(stop.status === 'Open' && stop === nextStop(route)),
    is_reached: Number(stop.status === 'In Progress'),
    is_complete: Number(stop.status === 'Reached'),
    ...onward(stop),
  };
}

const routeOf = ({ db, fields }: Ask) => byId(routes.of(db), fields.route_id);

/** The stop that a request names, if it is its turn. */
function dueStop(ask: Ask) {
  const route = routeOf(ask);
  const stop = route && nextStop(route);
  return String(stop?.projectId) === ask.fields.project_lead_id ? stop : undefined;
}

function comment(stop: Stop, { fields, files }: Ask) {
  stop.remarks = fields.remarks || undefined;
  stop.reasonId = Number(fields.reason_id) || undefined;
  stop.photo = files('remark_photo')[0]?.url ?? (fields.isDelete === '1' ? undefined : stop.photo);
}

export const stopAnswers: Answers = {
  routeDetail: ask => {
    const route = routeOf(ask);
    if (!route) return refused(NO_ROUTE);
    const result = {
      route_name: route.name,
      total_distance: kilometres(totalOf(route, 'metres')),
      total_duration: travelTime(totalOf(route, 'seconds')),
      is_recalculate: Number(statusOf(route) === 'Open'),
      projects_lead: route.stops.map(stop => stopRecord(ask.db, route, stop)),
      start_end_points: [{ ...endRecord(route.start), ...onward(route.start) }, endRecord(route.end)],
    };
    return ok({ result });
  },

  startRoute: ask => {
    const stop = dueStop(ask);
    if (stop?.status !== 'Open') return refused(NOT_ITS_TURN);
    stop.status = 'In Progress';
    stop.started = new Date();
    return ok({ msg: 'Route started.' });
  },

  // The first call for a stop marks it reached, the second completes it.
  completeRoute: ask => {
    const stop = dueStop(ask);
    if (!stop || stop.status === 'Open') return refused(NOT_ITS_TURN);
    if (stop.status === 'In Progress') {
      stop.status = 'Reached';
      return ok({ msg: 'Stop reached.' });
    }
    stop.status = 'Completed';
    stop.ended = new Date();
    comment(stop, ask);
    return ok({ msg: 'Stop completed.' });
  },

  updateRouteDetail: ask => {
    const stop = byId(routeOf(ask)?.stops ?? [], ask.fields.id);
    if (stop?.status !== 'Completed') return refused('Only a completed stop can be changed.');
    comment(stop, ask);
    return ok({ msg: 'Comment updated.' });
  },
};
