import { type Db, table } from '../../engine/table';
import { daysAgo } from '../days';

/** They come with everybody's login record. */
export const visitPurposes = [
  { id: 1, name: 'Site Survey' },
  { id: 2, name: 'Installation' },
  { id: 3, name: 'Inspection' },
  { id: 4, name: 'Maintenance' },
];

type Visit = {
  id: number;
  /** The serial number of its project or lead, whose site is visited. */
  projectId: number;
  purposeId: number;
  at: Date;
  /** A planned visit is acknowledged first and completed afterwards. */
  state: 'planned' | 'acknowledged' | 'completed';
};

const planned: [projectId: number, purposeId: number, days: number, time: string, state: Visit['state']][] = [
  [4711, 1, 12, '10:00', 'completed'],
  [4711, 2, 0, '09:30', 'acknowledged'],
  [4711, 3, 0, '14:30', 'planned'],
  [4711, 4, -3, '11:00', 'planned'],
  [4712, 1, 9, '15:00', 'completed'],
  [4712, 2, -2, '08:30', 'planned'],
  [4716, 1, 2, '16:15', 'planned'],
  [4719, 4, -5, '10:00', 'acknowledged'],
];

export const visits = table<Visit>('visits', () =>
  planned.map(([projectId, purposeId, days, time, state], index) => ({
    id: 71 + index,
    projectId,
    purposeId,
    at: daysAgo(days, time),
    state,
  })),
);

export const visitsOf = (db: Db, projectId: unknown) =>
  visits.of(db).filter(visit => String(visit.projectId) === String(projectId));
