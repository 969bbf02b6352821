import { useServerRecord } from '#/core/api/useServerRecord';
import { openByName } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { FilterForm } from '#/ui/filters/FilterForm';
import { type EnquiryFilterLists, filterGroups, noFilters } from './filters';

/** Narrows the enquiry list. It always starts blank, whatever filters are in force. */
export function EnquiriesFilterScreen({ route }: ScreenProps<'EnquiriesFilterScreen'>) {
  const lists = useServerRecord<{ result?: EnquiryFilterLists }>(
    'enquiryFilterData',
    { random: 'XYZ' },
    { okWhen: 'result', isList: true },
  );
  return (
    <FilterForm
      groups={filterGroups(lists.reply?.result)}
      from={lists}
      filters={{ ...route.params.FILTERS, ...noFilters }}
      clearStays
      onDone={FILTERS => openByName('EnquiriesScreen', { FILTERS })}
    />
  );
}
