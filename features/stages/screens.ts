import { defineScreens } from '#/core/navigation/screens';
import type { Permissions } from '#/core/store/records';
import type { Id } from '#/core/values/Id';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import { CustomerConfirmed } from './customer/CustomerConfirmed';
import { CustomerDetail } from './customer/CustomerDetail';
import { MaterialDispatch } from './dispatch/MaterialDispatch';
import { Revision } from './dispatch/Revision';
import type { ProjectExpense } from './expense';
import { ExpenseForm } from './ExpenseForm';
import { Expenses } from './Expenses';
import { Proposal } from './Proposal';
import { Commissioning } from './records/Commissioning';
import { Liasoning } from './records/Liasoning';
import { SolarLoan } from './records/SolarLoan';
import { Remarks } from './Remarks';
import { UploadDrawing } from './UploadDrawing';

export const stagesScreens = defineScreens({
  ExpenseForm: { title: 'Add Expenses', header: 'bar', backLabel: true, component: () => ExpenseForm },
  Expenses: { header: 'bar', backLabel: true, component: () => Expenses },
  Remarks: { header: 'bar', backLabel: true, component: () => Remarks },
  CustomerConfirmed: {
    title: 'Customer Confirmed',
    header: 'bar',
    backLabel: true,
    component: () => CustomerConfirmed,
  },
  CustomerDetail: { title: 'Customer Detail', header: 'bar', backLabel: true, component: () => CustomerDetail },
  UploadDrawing: { title: 'Drawing', header: 'bar', backLabel: true, component: () => UploadDrawing },
  SolarLoan: { title: 'Solar Loan', header: 'bar', backLabel: true, component: () => SolarLoan },
  Proposal: { header: 'bar', component: () => Proposal },
  Liasoning: { header: 'bar', component: () => Liasoning },
  Commissioning: { header: 'bar', component: () => Commissioning },
  MaterialDispatch: { title: 'Material Dispatch', header: 'bar', component: () => MaterialDispatch },
  Revision: { header: 'bar', component: () => Revision },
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
