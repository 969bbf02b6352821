import { table } from '../../engine/table';
import { dayAgo } from '../days';
import { sampleFile } from '../files';

export type Expense = {
  exp_id: number;
  project_id: string;
  item_para_id: number;
  item: string | null;
  expense_name: string;
  e_date: string;
  amount: string | number;
  remark: string | null;
  created_by: string;
  file_data: { file_url: string }[];
};

export const expenseItems = ['Other', 'Labour', 'Transport', 'Crane and lifting', 'Government fees', 'Site stay'].map(
  (value, id) => ({ id, value }),
);

export const expenses = table<Expense>('expenses', () => [
  {
    exp_id: 1,
    project_id: '4711',
    item_para_id: 3,
    item: null,
    expense_name: 'Crane',
    e_date: dayAgo(14),
    amount: 6500,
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
    e_date: dayAgo(16),
    amount: '1240.00',
    remark: null,
    created_by: 'Arjun Deshmane',
    file_data: [
      { file_url: sampleFile('pdf', 'Bill #3.pdf') },
      { file_url: sampleFile('roof', 'Footings east side.jpg') },
    ],
  },
]);
