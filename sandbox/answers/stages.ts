import { today } from '#/core/values/dates';
import { type Answers, ok, page } from '../engine/answers';
import { nextId, table } from '../engine/table';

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

type Expense = {
  exp_id: number;
  project_id: string;
  item_para_id: number;
  item: string;
  expense_name: string;
  e_date: string;
  amount: string;
  remark: string;
  created_by: string;
  file_data: { file_url: string }[];
};

const expenseItems = ['Other', 'Labour', 'Transport', 'Crane and lifting', 'Government fees', 'Site stay'].map(
  (value, id) => ({ id, value }),
);

const expenses = table<Expense>('expenses', () => [
  {
    exp_id: 1,
    project_id: '4711',
    item_para_id: 3,
    item: '',
    expense_name: 'Crane',
    e_date: '12-12-2026',
    amount: '6500',
    remark: 'Half a day, modules to the second floor',
    created_by: 'Lata Verghis',
    file_data: [],
  },
  {
    exp_id: 2,
    project_id: '4711',
    item_para_id: 0,
    item: 'Extra cement for two footings',
    expense_name: 'Cement',
    e_date: '10-12-2026',
    amount: '1240.00',
    remark: '',
    created_by: 'Arjun Deshmane',
    file_data: [],
  },
]);

export const stagesAnswers: Answers = {
  dropdownExpense: () => ok({ result: expenseItems }),
  addexpenses: ({ fields, files, db, account }) => {
    const rows = expenses.of(db);
    if (fields.submit !== '1') return ok({ result: rows.filter(({ project_id }) => project_id === fields.project_id) });
    const known = rows.find(({ exp_id }) => String(exp_id) === fields.exp_id);
    const added = [0, 1, 2].flatMap(place => files(`file_name[${place}]`)).map(({ url }) => ({ file_url: url }));
    const saved: Expense = {
      exp_id: known?.exp_id ?? nextId(rows, 'exp_id'),
      project_id: fields.project_id!,
      item_para_id: Number(fields.item_para_id),
      item: fields.item ?? '',
      expense_name: fields.name!,
      e_date: fields.e_date!,
      amount: fields.amount!,
      remark: fields.remark!,
      created_by: known?.created_by ?? account?.record.name ?? '',
      file_data: [...(known?.file_data ?? []), ...added],
    };
    if (known) Object.assign(known, saved);
    else rows.unshift(saved);
    return ok({ msg: 'Expense saved.' });
  },
  deleteexpense: ({ fields, db }) => {
    const rows = expenses.of(db);
    rows.splice(
      rows.findIndex(({ exp_id }) => String(exp_id) === fields.exp_id),
      1,
    );
    return ok({ msg: 'Expense deleted.' });
  },
  getProjectComments: ({ fields, db }) =>
    ok(
      page(
        remarks.of(db).filter(({ project_id }) => project_id === fields.project_id),
        fields.page,
      ),
    ),
  addProjectComments: ({ fields, db, account }) => {
    const rows = remarks.of(db);
    rows.unshift({
      id: nextId(rows, 'id'),
      project_id: fields.project_id ?? '',
      comment: fields.comment ?? '',
      customers: account?.record.name ?? 'Guest',
      created: today(),
    });
    return ok({ msg: 'Remark saved.' });
  },
};
