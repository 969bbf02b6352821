import type { Examples } from './Examples';

export const inspection = {
  Qmr_PmKusumB: { PROJECT_ID: 4714 },
  QMRScreen: { projectId: 4713 },
} satisfies Examples;
