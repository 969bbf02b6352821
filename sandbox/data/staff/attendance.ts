import { table } from '../../engine/table';
import { staff } from '../coworkers';
import { daysAgo } from '../days';

/** Somebody's working day, from the first check-in to the last check-out. */
export type WorkingDay = { coworkerId: number; in: Date; out: Date | null };

const hours: [coworkerId: number, from: string, to: string][] = [
  [staff.arjun, '09:05', '18:40'],
  [staff.lata, '09:30', '17:15'],
  [staff.thiru, '07:50', '16:20'],
];

/** Newest first. Nobody has checked in today, and Thiru once forgot to check out. */
export const workingDays = table<WorkingDay>('workingDays', () =>
  [1, 2, 3, 4, 5, 8, 9, 10].flatMap(days =>
    hours.map(([coworkerId, from, to]) => ({
      coworkerId,
      in: daysAgo(days, from),
      out: days === 2 && coworkerId === staff.thiru ? null : daysAgo(days, to),
    })),
  ),
);
