import type { Examples } from './Examples';

export const shadow = {
  ShadowAnalysisUpdated: { PROJECT_ID: 4711 },
} satisfies Examples;
