import type { Examples } from './Examples';

export const stages = {
  ExpenseForm: { PROJECT_ID: 4711, mode: 'add' },
  Expenses: { PROJECT_ID: 4711 },
  Remarks: { PROJECT_ID: 4711 },
  CustomerConfirmed: { PROJECT_ID: 4711 },
  CustomerDetail: { PROJECT_ID: 4711 },
  UploadDrawing: { PROJECT_ID: 4711 },
  SolarLoan: { PROJECT_ID: 4711 },
  Proposal: { PROJECT_ID: 4711 },
  Liasoning: { PROJECT_ID: 4711 },
  Commissioning: { PROJECT_ID: 4711 },
  MaterialDispatch: { PROJECT_ID: 4711 },
  Revision: { PROJECT_ID: 4711 },
} satisfies Examples;
