import { noFilters } from '#/features/home/dashboard/filters';
import type { Examples } from './Examples';

export const home = {
  LastActivityList: { project_id: 4711 },
  MyDashBoardFilter: { FILTERS: noFilters, onGoBack: () => {} },
} satisfies Examples;
