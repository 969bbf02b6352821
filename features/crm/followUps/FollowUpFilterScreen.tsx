import { useServerRecord } from '#/core/api/useServerRecord';
import type { ScreenProps } from '#/core/navigation/screens';
import { filterGroups, type FollowUpFilterLists } from '#/domain/followUps/filters';
import { FilterForm } from '#/ui/filters/FilterForm';
import { useHandBack } from '#/ui/filters/useHandBack';

/** Narrows the follow-up list. */
export function FollowUpFilterScreen({ route }: ScreenProps<'FollowUpFilterScreen'>) {
  const { FILTERS, onGoBack } = route.params;
  const handBack = useHandBack(onGoBack);
  const lists = useServerRecord<{ result?: FollowUpFilterLists }>(
    'followUp_list_dropdown',
    { random: '123' },
    { okWhen: 'result', isList: true },
  );

  return <FilterForm groups={filterGroups(lists.reply?.result)} from={lists} filters={FILTERS} onDone={handBack} />;
}
