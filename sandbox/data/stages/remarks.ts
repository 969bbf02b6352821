import { table } from '../../engine/table';
import { dayAgo } from '../days';

type Remark = { id: number; project_id: string; comment: string; customers: string; created: string };

const sampleRemarks = [
  'Gate key is with the neighbour on the ground floor.',
  'Customer wants the inverter away from the bedroom wall.',
  'Parapet on the east side is 1.2 m: shade until 8:30 in winter.',
  'Distribution company asked for the sanction letter again; a copy was handed in at the division office on Monday morning.',
  'Water tank will be moved by the customer before the structure arrives.',
];

export const remarks = table<Remark>('remarks', () =>
  Array.from({ length: 25 }, (_, index) => ({
    id: 25 - index,
    project_id: '4711',
    comment: sampleRemarks[index % sampleRemarks.length]!,
    customers: ['Arjun Deshmane', 'Lata Verghis'][index % 2]!,
    created: dayAgo(1 + index),
  })),
);
