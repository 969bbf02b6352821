import { useServerRecord } from '#/core/api/useServerRecord';
import type { ScreenProps } from '#/core/navigation/screens';
import { keys } from '#/core/storage/deviceKeys';
import { FilterForm } from '#/ui/filters/FilterForm';
import { type ApplicationFilterLists, type ApplicationFilters, filterGroups } from './filters';

/** Narrows the list of applications. */
export function MyApplicationListFilter({ route, navigation }: ScreenProps<'MyApplicationListFilter'>) {
  const { FILTERS, onGoBack } = route.params;
  const lists = useServerRecord<{ result?: ApplicationFilterLists }>(
    'applicationListDropdown',
    { rand: keys.random },
    { okWhen: 'result' },
  );

  function done(filters: ApplicationFilters) {
    onGoBack(filters);
    navigation.goBack();
  }

  return <FilterForm groups={filterGroups(lists.reply?.result)} from={lists} filters={FILTERS} onDone={done} />;
}
