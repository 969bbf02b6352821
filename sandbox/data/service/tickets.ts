import { table } from '../../engine/table';
import { staff } from '../coworkers';
import { daysAgo } from '../days';
import { sampleFile } from '../files';

export const ticketSubjects = [
  { id: 1, subject: 'Low generation' },
  { id: 2, subject: 'Inverter shows a fault' },
  { id: 3, subject: 'Damage to the roof' },
  { id: 4, subject: 'Other' },
];

/** A complaint about a plant, as the help desk keeps it. */
export type Ticket = {
  id: number;
  projectId: number;
  subjectId: number;
  /** 0 closed, 1 open, 2 waiting for approval. */
  status: number;
  /** The id of a co-worker. */
  assignee: number | null;
  created: Date;
  /** Whether the customer has been sent a PIN to close it with. */
  pinSent?: boolean;
};

/** Newest first. */
export const tickets = table<Ticket>('tickets', () => [
  { id: 56, projectId: 4711, subjectId: 3, status: 1, assignee: null, created: daysAgo(1, '18:10') },
  { id: 55, projectId: 4713, subjectId: 2, status: 1, assignee: staff.imran, created: daysAgo(3, '09:40') },
  { id: 54, projectId: 4719, subjectId: 1, status: 2, assignee: staff.vikram, created: daysAgo(6, '12:05') },
  { id: 53, projectId: 4711, subjectId: 4, status: 2, assignee: staff.thiru, created: daysAgo(9, '15:30') },
  { id: 52, projectId: 4711, subjectId: 3, status: 0, assignee: staff.imran, created: daysAgo(15, '11:00') },
  { id: 51, projectId: 4718, subjectId: 1, status: 0, assignee: staff.imran, created: daysAgo(40, '10:15') },
]);

/** A complaint about anything but the plant itself is closed without the customer's PIN. */
export const closesDirectly = ({ subjectId }: Ticket) => subjectId === 4;

/** What was written about a ticket. `authorId` is the `cus_id` of a customer or a co-worker. */
type TicketMessage = { ticketId: number; authorId: unknown; text: string; url: string; written: Date };

const MEERA = 101;
const message = (ticketId: number, authorId: number, written: Date, text: string, url = ''): TicketMessage => ({
  ticketId,
  authorId,
  text,
  url,
  written,
});

/** Oldest first. */
export const ticketMessages = table('ticketMessages', () => [
  message(52, MEERA, daysAgo(15, '11:00'), 'A tile broke when the rails were carried up.'),
  message(52, staff.imran, daysAgo(13, '16:20'), 'The tile has been replaced.'),
  message(53, MEERA, daysAgo(9, '15:30'), 'Can I have a copy of the warranty card?'),
  message(56, MEERA, daysAgo(1, '18:10'), 'Water stands around two of the feet.', sampleFile('roof', 'Puddle.JPG')),
  message(56, staff.arjun, daysAgo(0, '00:20'), 'This is how we will seal them.', sampleFile('pdf', 'Sealing #2.PDF')),
]);

export const ticketNumber = ({ id }: Ticket) => `TKT-${String(id).padStart(5, '0')}`;
