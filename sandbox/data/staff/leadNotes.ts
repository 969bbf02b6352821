import { table } from '../../engine/table';
import { staff } from '../coworkers';
import { daysAgo } from '../days';

type LeadNote = { leadId: number; text: string; writtenBy: number; written: Date };

/** Newest first. */
export const leadNotes = table<LeadNote>('leadNotes', () => [
  {
    leadId: 401,
    text: 'Asks whether the subsidy can go to her son’s account.',
    writtenBy: staff.lata,
    written: daysAgo(4, '15:20'),
  },
  {
    leadId: 401,
    text: 'The water tank shades the north corner.',
    writtenBy: staff.arjun,
    written: daysAgo(21, '11:05'),
  },
]);
