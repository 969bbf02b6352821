import { table } from '../engine/table';
import { dayAgo } from './days';

export type Expense = {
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

export const expenseItems = ['Other', 'Labour', 'Transport', 'Crane and lifting', 'Government fees', 'Site stay'].map(
  (value, id) => ({ id, value }),
);

export const expenses = table<Expense>('expenses', () => [
  {
    exp_id: 1,
    project_id: '4711',
    item_para_id: 3,
    item: '',
    expense_name: 'Crane',
    e_date: dayAgo(14),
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
    e_date: dayAgo(16),
    amount: '1240.00',
    remark: '',
    created_by: 'Arjun Deshmane',
    file_data: [],
  },
]);
