import { useServerRecord } from '#/core/api/useServerRecord';
import type { ScreenProps } from '#/core/navigation/screens';
import { filterGroups, type FollowUpFilterLists, type FollowUpFilters } from '#/domain/followUps/filters';
import { FilterForm } from '#/ui/filters/FilterForm';

/** Narrows the follow-up list. */
export function FollowUpFilterScreen({ route, navigation }: ScreenProps<'FollowUpFilterScreen'>) {
  const { FILTERS, onGoBack } = route.params;
  const lists = useServerRecord<{ result?: FollowUpFilterLists }>(
    'followUp_list_dropdown',
    { random: '123' },
    { okWhen: 'result' },
  );

  function done(filters: FollowUpFilters) {
    onGoBack(filters);
    navigation.goBack();
  }

  return <FilterForm groups={filterGroups(lists.reply?.result)} from={lists} filters={FILTERS} onDone={done} />;
}
