import { today } from '#/core/values/dates';
import { type Expense, expenseItems, expenses } from '../data/stages/expenses';
import { remarks } from '../data/stages/remarks';
import { type Answers, ok, page, refused } from '../engine/answers';
import { nextId, remove } from '../engine/table';
import { dispatchAnswers } from './stages/dispatch';
import { proposalAnswers } from './stages/proposals';
import { recordAnswers } from './stages/records';

export const stagesAnswers: Answers = {
  ...recordAnswers,
  ...proposalAnswers,
  ...dispatchAnswers,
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
    const known = rows.find(({ exp_id }) => String(exp_id) === fields.exp_id);
    return remove(rows, known) ? ok({ msg: 'Expense deleted.' }) : refused('This expense does not exist any more.');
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
