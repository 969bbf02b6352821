import { useState } from 'react';
import { Text } from 'react-native';
import { usePagedList } from '#/core/api/usePagedList';
import { useSearch } from '#/core/api/useSearch';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import { FloatingButton } from '#/ui/controls/FloatingButton';
import { PagedList } from '#/ui/lists/PagedList';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { FollowUpTopBar } from '#/ui/page/FollowUpTopBar';
import { Screen } from '#/ui/page/Screen';
import { useHeader } from '#/ui/page/useHeader';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { BesideContacts, BuyerCard, onlyCloses } from '../BuyerCard';
import { noPreEnquiryFilters, pageFields, type PreEnquiryFilters } from '../filters/filters';
import { Footnote } from '../Footnote';
import { rowsInData } from '../replies';
import type { PreEnquiry } from './preEnquiry';

/** The prospective buyers with whom no product has been discussed yet. */
export function PreSalesEnquiry({ route }: ScreenProps<'PreSalesEnquiry'>) {
  const [{ filters, applied }, setFilters] = useState({ filters: noPreEnquiryFilters, applied: 0 });
  const search = useSearch();
  const list = usePagedList<PreEnquiry, { data?: unknown }>(
    'preEnquiryListing',
    page => ({ search_keyword: search.text, created_by: filters.user, ...pageFields(filters, page) }),
    { ...rowsInData, round: applied + (route.params?.savedAt ?? 0), onFocus: 'afterWrite' },
  );

  const onGoBack = (next: PreEnquiryFilters) => setFilters({ filters: next, applied: applied + 1 });
  const filter = () => push('FilterPreEnquiryScreen', { FILTERS: filters, onGoBack });
  useHeader({ right: <FollowUpTopBar filterIcon="filter-outline" onFilterPress={filter} /> });

  return (
    <Screen scroll={false}>
      <SearchBarComponent {...search.bar} />
      <PagedList list={list} pull={list.rows.length > 0} renderItem={row => <PreEnquiryCard row={row} />} />
      <FloatingButton label="Add pre-enquiry" onPress={() => push('PreEnquiryFormWenu', { enquiryId: '' })} />
    </Screen>
  );
}

const statusColors: Record<string, string | undefined> = { 'Enquiry Created': colors.primary, 'IN PROGRESS': 'red' };

function PreEnquiryCard({ row }: { row: PreEnquiry }) {
  const enquiryId = row.id;
  return (
    <BuyerCard
      name={row.contact_person}
      status={row.status}
      statusColor={statusColors[asText(row.status)] ?? 'green'}
      onPress={() => push('PreEnquiryDetail', { enquiryData: row })}
      menu={[
        { text: 'Proceed', onPress: () => push('EnquiryFormWenu', { enquiryId }) },
        { text: 'Edit', onPress: () => push('PreEnquiryFormWenu', { enquiryId }) },
        { text: 'Lost', onPress: onlyCloses },
        { text: t('delete'), onPress: onlyCloses },
      ]}
    >
      <BesideContacts of={row}>
        <Text style={CommonStyles.regularBold}>{`EID  ${asText(enquiryId)}`}</Text>
        <Text style={CommonStyles.regular}>{row.address}</Text>
      </BesideContacts>
      <Footnote left={`Created By ${asText(row.created_by_name)}`} right={`Modified On ${asText(row.modified)}`} />
    </BuyerCard>
  );
}
