import { defineScreens } from '#/core/navigation/screens';
import type { Permissions } from '#/core/store/records';
import type { Id } from '#/core/values/Id';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import { notAvailableYet } from '#/ui/page/NotAvailableYet';
import type { ProjectExpense } from './expense';
import { ExpenseForm } from './ExpenseForm';
import { Expenses } from './Expenses';
import { Remarks } from './Remarks';

export const stagesScreens = defineScreens({
  ExpenseForm: { title: 'Add Expenses', header: 'bar', backLabel: true, component: () => ExpenseForm },
  Expenses: { header: 'bar', backLabel: true, component: () => Expenses },
  Remarks: { header: 'bar', backLabel: true, component: () => Remarks },
  CustomerConfirmed: { title: 'Customer Confirmed', header: 'bar', backLabel: true, component: notAvailableYet },
  CustomerDetail: { title: 'Customer Detail', header: 'bar', backLabel: true, component: notAvailableYet },
  UploadDrawing: { title: 'Drawing', header: 'bar', backLabel: true, component: notAvailableYet },
  SolarLoan: { title: 'Solar Loan', header: 'bar', backLabel: true, component: notAvailableYet },
  Proposal: { header: 'bar', component: notAvailableYet },
  Liasoning: { header: 'bar', component: notAvailableYet },
  Commissioning: { header: 'bar', component: notAvailableYet },
  MaterialDispatch: { title: 'Material Dispatch', header: 'bar', component: notAvailableYet },
  Revision: { header: 'bar', component: notAvailableYet },
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    ExpenseForm: {
      PROJECT_ID: Id;
      mode: 'add' | 'edit';
      expense?: ProjectExpense;
      permissions?: Permissions;
    };
    Expenses: StageScreenParams<'PROJECT_ID'>;
    Remarks: { PROJECT_ID: Id };
    CustomerConfirmed: StageScreenParams<'PROJECT_ID'>;
    CustomerDetail: StageScreenParams<'PROJECT_ID'>;
    UploadDrawing: StageScreenParams<'PROJECT_ID'>;
    SolarLoan: StageScreenParams<'PROJECT_ID'>;
    Proposal: StageScreenParams<'PROJECT_ID'>;
    Liasoning: StageScreenParams<'PROJECT_ID'>;
    Commissioning: StageScreenParams<'PROJECT_ID'>;
    MaterialDispatch: StageScreenParams<'PROJECT_ID'>;
    Revision: { PROJECT_ID: Id };
  }
}
