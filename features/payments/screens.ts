import { defineScreens } from '#/core/navigation/screens';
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
    PaymentRequestScreen: object | undefined;
    MakePaymentScreen: object | undefined;
    PaymentMilstoneScreen: object | undefined;
    MakePayment: object | undefined;
    PaymentHistory: object | undefined;
    Payments: object | undefined;
    WorkOrder: object | undefined;
    SelectMilestone: object | undefined;
  }
}
