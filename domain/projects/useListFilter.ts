import { listOf } from '#/core/api/listOf';
import type { Fields } from '#/core/api/signing';
import { useServerRecord } from '#/core/api/useServerRecord';
import { alertUser } from '#/core/dialogs';
import { push } from '#/core/navigation/navigation';
import type { ScreenParams } from '#/core/navigation/screens';
import { NO_FILTERS, type ServerFilterGroup } from '#/ui/filters/serverGroups';

type Options = {
  /** The groups that the filter screen has handed back, with what is chosen in them. */
  returned: ServerFilterGroup[] | undefined;
  /** A further page of the list is on its way. */
  loadingMore: boolean;
  /** The list's name and its drill-down values. */
  params: Omit<ScreenParams['ProjectsListFilter'], 'filterListResponse'>;
};

/** Loads the filter groups of the lead list or the project list, and gives what its filter button does. */
export function useListFilter(fields: Fields, { returned, loadingMore, params }: Options) {
  const loaded = useServerRecord<{ result?: ServerFilterGroup[] }>('getProProjectsFilters', fields);
  const groups = returned ?? listOf(loaded.reply?.result);

  return function onFilterPress() {
    if (loadingMore) return void alertUser('Please wait, loading filter data...');
    if (groups.length) return push('ProjectsListFilter', { ...params, filterListResponse: groups });
    if (!loaded.loading) void loaded.reload(); // so that the next tap may find them
    void alertUser(NO_FILTERS);
  };
}
