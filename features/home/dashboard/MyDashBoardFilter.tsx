import type { ScreenProps } from '#/core/navigation/screens';
import { FilterForm } from '#/ui/filters/FilterForm';
import { useHandBack } from '#/ui/filters/useHandBack';
import { filterGroups } from './filters';

/** Narrows the numbers of the dashboard. "Clear" only empties the form. */
export function MyDashBoardFilter({ route }: ScreenProps<'MyDashBoardFilter'>) {
  const { FILTERS, onGoBack, filterArray } = route.params;
  const handBack = useHandBack(onGoBack);
  return <FilterForm groups={filterGroups(filterArray)} filters={FILTERS} clearStays onDone={handBack} />;
}
