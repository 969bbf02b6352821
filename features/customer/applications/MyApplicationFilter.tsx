import { useServerRecord } from '#/core/api/useServerRecord';
import { filterGroups, type FollowUpFilterLists, type FollowUpFilters, noFilters } from '#/domain/followUps/filters';
import { FilterForm } from '#/ui/filters/FilterForm';
import { useHandBack } from '#/ui/filters/useHandBack';

type Params = { FILTERS?: FollowUpFilters; onGoBack: (filters: FollowUpFilters) => void };

/** A filter for the side menu's list of applications, with the choices of the follow-ups. No route leads to it. */
export function MyApplicationFilter({ route }: { route: { params: Params } }) {
  const { FILTERS, onGoBack } = route.params;
  const handBack = useHandBack(onGoBack);
  const lists = useServerRecord<{ result?: FollowUpFilterLists }>(
    'followUp_list_dropdown',
    { random: 'fxl1s' },
    { okWhen: 'result', isList: true },
  );

  return (
    <FilterForm
      groups={filterGroups(lists.reply?.result)}
      from={lists}
      filters={{ ...noFilters, ...FILTERS, from_date: '', to_date: '' }}
      onDone={handBack}
    />
  );
}
