import type { Examples } from './Examples';

export const stages = {
  ExpenseForm: { PROJECT_ID: 4711, mode: 'add' },
  Expenses: { PROJECT_ID: 4711 },
  Remarks: { PROJECT_ID: 4711 },
} satisfies Examples;
