import { defineScreens } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import type { Choice } from '#/ui/choices/choices';
import { notAvailableYet } from '#/ui/page/NotAvailableYet';

export const paymentsScreens = defineScreens({
  PaymentRequestScreen: { title: 'Payment Requests', header: 'bar', component: notAvailableYet },
  MakePaymentScreen: { title: 'Make Payment', header: 'bar', component: notAvailableYet },
  PaymentMilstoneScreen: { title: 'Payment Milestone', header: 'bar', component: notAvailableYet },
  MakePayment: { title: 'Make Payment', header: 'bar', component: notAvailableYet },
  PaymentHistory: { title: 'Payment History', header: 'bar', backLabel: true, component: notAvailableYet },
  Payments: { header: 'bar', component: notAvailableYet },
  WorkOrder: { title: 'Work Order', header: 'bar', component: notAvailableYet },
  SelectMilestone: { title: 'Select Milestone', header: 'bar', component: notAvailableYet },
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    /** Without a project it lists the requests of all. */
    PaymentRequestScreen: { projectId?: Id } | undefined;
    MakePaymentScreen: undefined;
    PaymentMilstoneScreen: {
      PROJECT_ID: Id;
      paymentMethod: Choice[];
      milestoneDropDownData: Choice[];
      netAmount?: string | number | null;
      /** The milestone to edit, whole as the server sent it. */
      mileStoneData?: { id: Id };
      isFrom?: 'add';
      remainingAmount?: string | number;
    };
    MakePayment: { projectId: Id };
    PaymentHistory: { PROJECT_ID: Id };
    Payments: StageScreenParams<'PROJECT_ID'>;
    WorkOrder: StageScreenParams<'PROJECT_ID'>;
    SelectMilestone: { PROJECT_ID: Id };
  }
}
