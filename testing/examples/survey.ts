import type { Examples } from './Examples';

export const survey = {
  SiteSurvey: { projectId: 4711 },
  SiteSurveyStep1Customer: { projectId: 4711, buildingId: '1' },
} satisfies Examples;
