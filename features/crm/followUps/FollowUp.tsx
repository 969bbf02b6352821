import { isOn } from '#/core/api/flags';
import { usePagedList } from '#/core/api/usePagedList';
import { useSearch } from '#/core/api/useSearch';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { noFilters } from '#/domain/followUps/filters';
import { FollowUpCard } from '#/domain/followUps/FollowUpCard';
import { type FollowUpRecord, openFollowUp } from '#/domain/followUps/followUpRecord';
import { PagedList } from '#/ui/lists/PagedList';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { FollowUpTopBar } from '#/ui/page/FollowUpTopBar';
import { Screen } from '#/ui/page/Screen';
import { useHeader } from '#/ui/page/useHeader';
import { usePresetFilters } from '../usePresetFilters';

/** The user's follow-ups on enquiries, leads and projects. */
export function FollowUp({ route }: ScreenProps<'FollowUp'>) {
  const preset = route.params?.dashboardFollowupFilter; // 0 stands for all
  const [filters, refreshData] = usePresetFilters(noFilters, isOn(preset) ? String(preset) : '');
  const search = useSearch();
  const followUps = usePagedList<FollowUpRecord>(
    'followup_listing',
    page => ({ search_parameter: search.text, length: '10', page, ...filters }),
    { keyOf: ({ id }) => id ?? undefined, onFocus: true, pullClears: search },
  );

  const filter = () => push('FollowUpFilterScreen', { FILTERS: filters, onGoBack: refreshData });
  useHeader({ right: <FollowUpTopBar filterIcon="filter-outline" onFilterPress={filter} /> });

  return (
    <Screen scroll={false}>
      <SearchBarComponent {...search.bar} />
      <PagedList list={followUps} pull={followUps.rows.length > 0} renderItem={cardOf} />
    </Screen>
  );
}

function cardOf(followUp: FollowUpRecord) {
  const { activity_by, schedule_date, schedule_time_slot } = followUp;
  return (
    <FollowUpCard
      followUp={followUp}
      withOwner
      footnote={[activity_by, schedule_date, schedule_time_slot].filter(Boolean).join(', ')}
      onPress={() => openFollowUp(followUp)}
    />
  );
}
