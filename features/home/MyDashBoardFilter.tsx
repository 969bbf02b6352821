import type { ScreenProps } from '#/core/navigation/screens';
import { FilterForm } from '#/ui/filters/FilterForm';
import { filterGroups } from './dashboard/filters';

/** Narrows the numbers of the dashboard. "Clear" only empties the form. */
export function MyDashBoardFilter({ route, navigation }: ScreenProps<'MyDashBoardFilter'>) {
  const { FILTERS, onGoBack, filterArray } = route.params;
  return (
    <FilterForm
      groups={filterGroups(filterArray)}
      filters={FILTERS}
      clearStays
      onDone={filters => {
        onGoBack(filters);
        navigation.goBack();
      }}
    />
  );
}
