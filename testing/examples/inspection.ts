import type { Examples } from './Examples';

export const inspection = {
  Qmr_PmKusumB: { PROJECT_ID: 4714 },
  QMRScreen: { projectId: 4713 },
  SolarRooftopInspection2: { inspectionId: '' },
  ProjectDetailsInspection: { projectId: 4711 },
} satisfies Examples;
