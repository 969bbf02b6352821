import type { Examples } from './Examples';

export const payments = {
  PaymentRequestScreen: { projectId: 4711 },
  MakePayment: { projectId: 4711 },
  PaymentHistory: { PROJECT_ID: 4711 },
  Payments: { PROJECT_ID: 4711 },
  WorkOrder: { PROJECT_ID: 4711 },
  SelectMilestone: { PROJECT_ID: 4711 },
  PaymentMilstoneScreen: {
    PROJECT_ID: 4711,
    paymentMethod: [{ id: 1, text: 'Cash' }],
    milestoneDropDownData: [
      { id: 1, text: 'Advance' },
      { id: 6, text: 'Other' },
    ],
    netAmount: 250000,
    isFrom: 'add',
    remainingAmount: 100000,
  },
} satisfies Examples;
