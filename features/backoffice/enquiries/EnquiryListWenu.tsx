import { useState } from 'react';
import { usePagedList } from '#/core/api/usePagedList';
import { useSearch } from '#/core/api/useSearch';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { FloatingButton } from '#/ui/controls/FloatingButton';
import { PagedList } from '#/ui/lists/PagedList';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { FollowUpTopBar } from '#/ui/page/FollowUpTopBar';
import { Screen } from '#/ui/page/Screen';
import { useHeader } from '#/ui/page/useHeader';
import { noEnquiryFilters, pageFields } from '../filters/filters';
import { rowsInData } from '../replies';
import { type BackOfficeEnquiry, EnquiryCard } from './EnquiryCard';

/** The back office's enquiries, each with the way to its next document. */
export function EnquiryListWenu({ route }: ScreenProps<'EnquiryListWenu'>) {
  const [filters, setFilters] = useState({ ...noEnquiryFilters, status: String(route.params?.initialStatus || '') });
  const search = useSearch();
  const list = usePagedList<BackOfficeEnquiry, { data?: unknown }>(
    'enquiryList',
    page => ({
      created_by: filters.user,
      search_keyword: search.text,
      category_id: filters.category,
      ...pageFields(filters, page),
    }),
    { ...rowsInData, onFocus: true },
  );

  const filter = () => push('FilterEnquiryScreen', { FILTERS: filters, onGoBack: setFilters });
  useHeader({ right: <FollowUpTopBar filterIcon="filter-outline" onFilterPress={filter} /> });

  return (
    <Screen scroll={false}>
      <SearchBarComponent {...search.bar} />
      <PagedList list={list} pull={list.rows.length > 0} renderItem={row => <EnquiryCard row={row} />} />
      <FloatingButton label="Add enquiry" onPress={() => push('EnquiryFormWenu')} />
    </Screen>
  );
}
