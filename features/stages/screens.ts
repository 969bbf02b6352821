import { defineScreens } from '#/core/screens';
import type { Permissions } from '#/core/store/records';
import type { ProjectExpense } from './expense';
import { ExpenseForm } from './ExpenseForm';
import { Expenses } from './Expenses';
import { Remarks } from './Remarks';

export const stagesScreens = defineScreens({
  ExpenseForm: { title: 'Add Expenses', header: 'bar', backLabel: true, component: () => ExpenseForm },
  Expenses: { header: 'bar', backLabel: true, component: () => Expenses },
  Remarks: { header: 'bar', backLabel: true, component: () => Remarks },
});

declare module '#/core/screens' {
  interface ScreenParams {
    ExpenseForm: { PROJECT_ID: string | number; mode: 'add' | 'edit'; expense?: ProjectExpense; permissions?: Permissions };
    Expenses: { PROJECT_ID: string | number; permissions?: Permissions };
    Remarks: { PROJECT_ID: string | number };
  }
}
