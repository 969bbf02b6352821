import { addressData } from './addressData';
import type { Examples } from './Examples';

export const monitoring = {
  GenerationMonitoringScreen: { projectId: 4711, from: 'ProjectDetails' },
  CreatePalviProject: { addressData, from: 'PickLocation' },
} satisfies Examples;
