import type { Examples } from './Examples';

export const projects = {
  ProjectInformation: { projectId: 4711 },
} satisfies Examples;
