import { isOne } from '#/core/api/flags';
import { listOf } from '#/core/api/listOf';
import { useServerRecord } from '#/core/api/useServerRecord';
import type { ScreenProps } from '#/core/navigation/screens';
import type { Choice } from '#/ui/choices/choices';
import { FilterForm } from '#/ui/filters/FilterForm';
import { dateRange, type FilterGroup, isCustomRange } from '#/ui/filters/groups';
import { useHandBack } from '#/ui/filters/useHandBack';
import type { AttendanceFilters } from './filters';

/** Narrows the attendance list by co-worker and by dates. */
export function AttendanceFilter({ route }: ScreenProps<'AttendanceFilter'>) {
  const { FILTERS, onGoBack, isCoworkerShow } = route.params;
  const handBack = useHandBack(onGoBack);
  const lists = useServerRecord<{ result?: { coworkerlist?: Choice[]; Daterange?: Choice[] } }>(
    'attendanceFilterDropdown',
    { random: 'fxl1s' },
    { okWhen: 'result', isList: true },
  );
  const coworkers = listOf(lists.reply?.result?.coworkerlist);
  const ranges = listOf(lists.reply?.result?.Daterange);
  const groups: FilterGroup<keyof AttendanceFilters>[] = [
    { key: 'coworker_id', label: 'Co Worker', choices: coworkers, shown: () => isOne(isCoworkerShow) },
    ...dateRange<keyof AttendanceFilters>({ range: 'followup_time', from: 'from_date', to: 'to_date' }, ranges),
  ];

  function done(filters: AttendanceFilters) {
    // Without the ranges nothing tells which is the custom one, and the days in force stay.
    const keepsDays = !ranges.length || isCustomRange(ranges, filters.followup_time);
    handBack(keepsDays ? filters : { ...filters, from_date: '', to_date: '' });
  }

  return <FilterForm groups={groups} from={lists} filters={FILTERS} onDone={done} />;
}
