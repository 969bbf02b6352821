import type { ServerList } from '#/core/api/listOf';
import { useServerRecord } from '#/core/api/useServerRecord';
import type { Id } from '#/core/values/Id';
import type { ListedBuilding } from '#/domain/projects/BuildingCard';
import { sameId } from '#/ui/choices/choices';

export type BuildingList = {
  buildingList?: ServerList<ListedBuilding>;
  is_show_jkreport?: unknown;
  is_show_summary?: unknown;
  summary_report?: string | null;
};

/** The surveyed buildings of a project. */
export const useBuildingList = (projectId: Id, how?: { onFocus: boolean; refusalMeans: 'empty'; isList: true }) =>
  useServerRecord<{ result?: BuildingList | null }>(
    'getProjectBuildingList',
    { proj_id: String(projectId) },
    { okWhen: 'anyCase', ...how },
  );

/** One more than there are, or the next above it that none of them has. */
export function numberForNew(buildings: ListedBuilding[]) {
  let number = buildings.length + 1;
  while (buildings.some(({ building_id }) => sameId(building_id, number))) number++;
  return number;
}
