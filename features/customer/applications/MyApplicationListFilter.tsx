import { useServerRecord } from '#/core/api/useServerRecord';
import type { ScreenProps } from '#/core/navigation/screens';
import { keys } from '#/core/storage/deviceKeys';
import { FilterForm } from '#/ui/filters/FilterForm';
import { useHandBack } from '#/ui/filters/useHandBack';
import { type ApplicationFilterLists, filterGroups } from './filters';

/** Narrows the list of applications. */
export function MyApplicationListFilter({ route }: ScreenProps<'MyApplicationListFilter'>) {
  const { FILTERS, onGoBack } = route.params;
  const handBack = useHandBack(onGoBack);
  const lists = useServerRecord<{ result?: ApplicationFilterLists }>(
    'applicationListDropdown',
    { rand: keys.random },
    { okWhen: 'result', isList: true },
  );

  return <FilterForm groups={filterGroups(lists.reply?.result)} from={lists} filters={FILTERS} onDone={handBack} />;
}
