import { type Answers, ok, page } from './engine/answers';
import { nextId, table } from './engine/table';

type Remark = { id: number; project_id: string; comment: string; customers: string; created: string };

const sampleRemarks = [
  'Gate key is with the neighbour on the ground floor.',
  'Customer wants the inverter away from the bedroom wall.',
  'Parapet on the east side is 1.2 m: shade until 8:30 in winter.',
  'Distribution company asked for the sanction letter again; a copy was handed in at the division office on Monday morning.',
  'Water tank will be moved by the customer before the structure arrives.',
];

const remarks = table<Remark>('remarks', () =>
  Array.from({ length: 25 }, (_, index) => ({
    id: 25 - index,
    project_id: '4711',
    comment: sampleRemarks[index % sampleRemarks.length]!,
    customers: ['Arjun Deshmane', 'Lata Verghis'][index % 2]!,
    created: `${String(28 - index).padStart(2, '0')}-11-2026`,
  })),
);

export const stages: Answers = {
  getProjectComments: ({ fields, db }) => ok(page(remarks.of(db).filter(({ project_id }) => project_id === fields.project_id), fields.page)),
  addProjectComments: ({ fields, db, account }) => {
    const rows = remarks.of(db);
    rows.unshift({
      id: nextId(rows, 'id'),
      project_id: fields.project_id ?? '',
      comment: fields.comment ?? '',
      customers: account?.record.name ?? 'Guest',
      created: '26-12-2026',
    });
    return ok({ msg: 'Remark saved.' });
  },
};
