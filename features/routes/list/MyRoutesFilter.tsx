import { listOf } from '#/core/api/listOf';
import type { ScreenProps } from '#/core/navigation/screens';
import { FilterForm } from '#/ui/filters/FilterForm';
import type { FilterGroup } from '#/ui/filters/groups';
import { useHandBack } from '#/ui/filters/useHandBack';
import type { RouteFilters } from './filters';

/** Narrows the route list, with the choices that the list has loaded. */
export function MyRoutesFilter({ route }: ScreenProps<'MyRoutesFilter'>) {
  const { FILTERS, onGoBack, filterArray } = route.params;
  const handBack = useHandBack(onGoBack);
  const groups: FilterGroup<keyof RouteFilters>[] = [
    { key: 'route_date', label: 'Route Date', choices: listOf(filterArray.route_date) },
    { key: 'from_date', label: 'From Date', kind: 'date' },
    { key: 'to_date', label: 'To Date', kind: 'date' },
    { key: 'status', label: 'Route Status', choices: listOf(filterArray.route_status) },
    { key: 'created_by', label: 'Co-Worker', choices: listOf(filterArray.coworker) },
  ];

  return <FilterForm groups={groups} filters={FILTERS} onDone={handBack} clearStays />;
}
