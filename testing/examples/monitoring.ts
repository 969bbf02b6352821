import type { Examples } from './Examples';
import type { OpenedAs } from './OpenedAs';

export const monitoring = {
  GenerationMonitoringScreen: { projectId: 4719, from: 'ProjectDetails' },
  CreatePalviProject: { project_id: 4718, IS_EDIT: 'IS_EDIT' },
} satisfies Examples;

export const openedAs: OpenedAs = {
  PalviDashboard: 'partner',
  DataLoggerList: 'partner',
  CreatePalviProject: 'partner',
};
