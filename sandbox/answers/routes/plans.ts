import { coworkerName, coworkers } from '../../data/coworkers';
import { dayAndClockTime } from '../../data/days';
import { dateRanges } from '../../data/kinds';
import { leads, projectOrLead } from '../../data/leads';
import { projectsOf } from '../../data/projects';
import {
  type Leg,
  type Route,
  type RouteEnd,
  routes,
  statusOf,
  type Stop,
  visitReasons,
} from '../../data/staff/routes';
import { type Answers, type Ask, numbered, ok, page, refused, withText } from '../../engine/answers';
import { byId, byName, nextId, remove } from '../../engine/table';
import { fits, isInRange, whoAsks } from '../narrowing';
import { kilometres, NO_ROUTE, siteRecord, totalOf } from './figures';

const routeStatuses = numbered('Open', 'In Progress', 'Completed');
const CUSTOM = dateRanges.at(-1)!.id;

const isWanted = (route: Route, fields: Ask['fields']) =>
  fits(fields.created_by, route.coworkerId) &&
  fits(byId(routeStatuses, fields.status)?.text, statusOf(route)) &&
  isInRange(route.created, fields.route_date, fields) &&
  isInRange(route.created, CUSTOM, fields);

function listed(route: Route) {
  const ended = route.stops.at(-1)?.ended;
  return {
    id: route.id,
    route_name: route.name,
    status: statusOf(route),
    distance: kilometres(totalOf(route, 'metres')),
    created: dayAndClockTime(route.created),
    completed: ended ? dayAndClockTime(ended) : '-',
    completed_points: route.stops.filter(({ status }) => status === 'Completed').length,
    total_points: route.stops.length,
    assignname: coworkerName(route.coworkerId),
    coworker_id: String(route.coworkerId),
  };
}

type Point = Record<string, string>;

const legOf = (point: Point): Leg => ({ metres: Number(point.distance), seconds: Number(point.ideal_duration) });

function endOf(point: Point): RouteEnd {
  const { title = '', address = '', latitude = '', longitude = '' } = point;
  return { title, address, latitude, longitude, ...legOf(point) };
}

export const planAnswers: Answers = {
  routelisting: ({ fields, db }) => {
    const found = byName(routes.of(db), fields.route_name).filter(route => isWanted(route, fields));
    return found.length ? ok(page(found.map(listed), fields.page, Number(fields.length))) : refused('No route found.');
  },

  getrouteparameters: () =>
    ok({
      result: {
        route_date: withText(dateRanges.slice(0, 2)),
        coworker: withText(coworkers),
        route_status: routeStatuses,
        reasons: withText(visitReasons),
      },
    }),

  deleteRoute: ({ fields, db }) =>
    remove(routes.of(db), byId(routes.of(db), fields.route_id)) ? ok({ msg: 'Route deleted.' }) : refused(NO_ROUTE),

  getProjectLeadList: ({ fields, db, account }) => {
    const all = fields.search_type === '2' ? leads.of(db) : projectsOf(db, account);
    return ok({ result: byName(all, fields.search_text).map(({ id }) => ({ id, ...siteRecord(db, id) })) });
  },

  saveRoute: ask => {
    const { fields, db } = ask;
    const all = routes.of(db);
    const stored = byId(all, fields.route_id);
    if (fields.route_id && !stored) return refused(NO_ROUTE);
    if (stored && statusOf(stored) !== 'Open') return refused('A route that has begun cannot be changed.');
    if (!fields.route_name?.trim()) return refused('Please enter the route name.');

    // A route that is planned anew names its stops by their own ids.
    const points: Point[] = JSON.parse(fields.selected_points ?? '[]');
    const projectOf = ({ projectID }: Point) =>
      stored ? byId(stored.stops, projectID)?.projectId : projectOrLead(db, projectID)?.id;
    if (!points.every(projectOf)) return refused('Project not found.');
    const firstId = nextId(
      all.flatMap(({ stops }) => stops),
      'id',
    );
    const stops = points.map((point, at): Stop => ({
      id: firstId + at,
      projectId: projectOf(point)!,
      status: 'Open',
      ...legOf(point),
    }));
    const [start, end] = (JSON.parse(fields.start_end_points ?? '[]') as Point[]).map(endOf);
    if (!start || !end) return refused('Please enter the start and the end.');

    const plan = { name: fields.route_name, coworkerId: Number(fields.coworker_id) || whoAsks(ask), start, stops, end };
    if (stored) Object.assign(stored, plan);
    else all.unshift({ id: nextId(all, 'id'), created: new Date(), ...plan });
    return ok({ msg: stored ? 'Route updated.' : 'Route saved.' });
  },
};
