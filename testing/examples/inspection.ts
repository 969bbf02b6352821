import type { Examples } from './Examples';

export const inspection = {
  Qmr_PmKusumB: { PROJECT_ID: 4714 },
  QMRScreen: { projectId: 4713 },
  SolarRooftopInspection2: { inspectionId: 601 },
  InspectionFilter: {},
  PvModules: { inspectionId: 601 },
  MMS: { inspectionId: 601 },
  DCDB: { inspectionId: 601 },
  ACDB: { inspectionId: 601 },
  PerformanceRatio: { inspectionId: 601 },
  Inverter: { inspectionId: 601 },
  Earthing: { inspectionId: 601 },
  Cables: { inspectionId: 601 },
  ProjectDetailsInspection: { projectId: 4711 },
} satisfies Examples;
