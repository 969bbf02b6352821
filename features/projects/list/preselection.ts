import { listOf } from '#/core/api/listOf';
import type { Id } from '#/core/values/Id';
import type { LeadDrillDown, ProjectDrillDown } from '#/domain/projects/listParams';
import { sameId } from '#/ui/choices/choices';
import type { ServerFilterGroup } from '#/ui/filters/serverGroups';

type ByGroup = Record<string, Id | undefined>;

/** Once one of these values is given, each of their groups holds exactly its own value, or none. */
function withChosen(groups: ServerFilterGroup[], values: ByGroup) {
  if (Object.values(values).every(value => (value ?? '') === '')) return groups;
  return groups.map(group =>
    Object.hasOwn(values, group.key)
      ? {
          ...group,
          option: listOf(group.option).map(option => ({ ...option, isSelected: sameId(option.id, values[group.key]) })),
        }
      : group,
  );
}

/** The groups with the options chosen to which the statistics have narrowed the list. */
export function withDrillDown(groups: ServerFilterGroup[], given: LeadDrillDown & ProjectDrillDown) {
  const ofLeads = {
    project_status: given.dashboradFilterIDs,
    data_logger: given.dataloggerDashboardLead,
    lead_status: given.dashboradMyLeadsIDs,
  };
  const ofProjects = {
    project_status: given.projectStage,
    workorder_status: given.orderConfirmId,
    data_logger: given.datalogger,
  };
  return withChosen(withChosen(groups, ofLeads), ofProjects);
}
