import { byId, table } from '../../engine/table';
import { lineOf, siteIn } from '../../services/geo/addresses';
import { wayBetween } from '../../services/geo/directions';
import { staff } from '../coworkers';
import { daysAgo } from '../days';
import { sampleFile } from '../files';
import { sampleProjects } from '../projects';

/** In the order in which a stop passes through them. */
export const stopStatuses = ['Open', 'In Progress', 'Reached', 'Completed'] as const;

export const visitReasons = [
  { id: 1, name: 'Work done' },
  { id: 2, name: 'Customer not at home' },
  { id: 3, name: 'Payment collected' },
  { id: 4, name: 'Another visit needed' },
];

/** The way on to the next place. */
export type Leg = { metres: number; seconds: number };

export type RouteEnd = Leg & { title: string; address: string; latitude: string; longitude: string };

export type Stop = Leg & {
  id: number;
  /** The serial number of its project or lead. */
  projectId: number;
  status: (typeof stopStatuses)[number];
  started?: Date;
  ended?: Date;
  remarks?: string;
  reasonId?: number;
  photo?: string;
};

export type Route = {
  id: number;
  name: string;
  coworkerId: number;
  created: Date;
  start: RouteEnd;
  stops: Stop[];
  end: RouteEnd;
};

/** `done` counts the completed stops; a half is one more that is under way. */
type Sketch = [name: string, coworkerId: number, days: number, projectIds: number[], done: number];

const sketches: Sketch[] = [
  ['Sundarvel homes', staff.arjun, 0, [4711, 4716, 4713], 0],
  ['Ratankosh and back', staff.arjun, 1, [4717, 4712, 4718, 4714], 2.5],
  ['Meter readings at the farms and offices beyond Kesarkhed', staff.thiru, 2, [4714, 4715], 2],
  ...Array.from({ length: 10 }, (_, week): Sketch => {
    const coworker = week % 2 ? staff.vikram : staff.imran;
    return [`Service round ${10 - week}`, coworker, 5 + 7 * week, [4719 + week, 4721 + week], 2];
  }),
];

function sampleRoute([name, coworkerId, days, projectIds, done]: Sketch, index: number): Route {
  const office = siteIn('Sundarvel', 200);
  const places = [office, ...projectIds.map(id => byId(sampleProjects(), id)!.site), office];
  const legFrom = (at: number): Leg => {
    const { metres, seconds } = wayBetween(places[at]!, places[at + 1]!)!;
    return { metres: Math.round(metres), seconds: Math.round(seconds) };
  };
  const stops = projectIds.map((projectId, at): Stop => {
    const stop = { id: 7001 + 10 * index + at, projectId, ...legFrom(at + 1) };
    const started = daysAgo(days, `${10 + 2 * at}:00`);
    if (at >= done) return { ...stop, status: 'Open' };
    if (at + 1 > done) return { ...stop, status: 'In Progress', started };
    const comment = at
      ? { reasonId: 2 }
      : { reasonId: 1, remarks: 'Modules cleaned.', photo: sampleFile('modules', 'After cleaning.png') };
    return { ...stop, status: 'Completed', started, ended: daysAgo(days, `${11 + 2 * at}:20`), ...comment };
  });
  const place = {
    title: 'Office',
    address: lineOf(office),
    latitude: `${office.latitude}`,
    longitude: `${office.longitude}`,
  };
  return {
    id: 313 - index,
    name,
    coworkerId,
    created: daysAgo(days, '08:15'),
    start: { ...place, ...legFrom(0) },
    stops,
    end: { ...place, metres: 0, seconds: 0 },
  };
}

/** Newest first: 313 is not begun, 312 is half done, the others are completed. */
export const routes = table<Route>('routes', () => sketches.map(sampleRoute));

export function statusOf({ stops }: Route) {
  if (stops.every(({ status }) => status === 'Open')) return 'Open';
  return stops.every(({ status }) => status === 'Completed') ? 'Completed' : 'In Progress';
}

/** The stop whose turn it is. */
export const nextStop = ({ stops }: Route) => stops.find(({ status }) => status !== 'Completed');
