import { openByName, returnTo } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import type { ReturnedFilters } from '#/domain/projects/listParams';
import { ServerFilterForm } from '#/ui/filters/ServerFilterForm';
import { withDrillDown } from './preselection';

// All that narrowed the project list before. Its mode is not among them: a picker stays a picker.
const formerNarrowing = {
  selectedFilters: undefined,
  clearFilters: undefined,
  projectStage: undefined,
  orderConfirmId: undefined,
  datalogger: undefined,
  dashboradMyLeadsIDs: undefined,
  projectMy: undefined,
};

/** The filter of the lead list and of the project list. */
export function ProjectListFilter({ route: { params } }: ScreenProps<'ProjectsListFilter'>) {
  function handBack(filters: ReturnedFilters) {
    if (params.isFrom === 'LeadListScreen') openByName('LeadListScreen', filters);
    if (params.isFrom === 'ProjectsListScreen') returnTo('ProjectsListScreen', { ...formerNarrowing, ...filters });
  }

  return (
    <ServerFilterForm
      groups={withDrillDown(params.filterListResponse ?? [], params)}
      onApply={(selectedFilters, filterListResponse) => handBack({ selectedFilters, filterListResponse })}
      onClear={filterListResponse => handBack({ clearFilters: true, filterListResponse })}
    />
  );
}
