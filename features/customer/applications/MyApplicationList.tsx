import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { usePagedList } from '#/core/api/usePagedList';
import { useSearch } from '#/core/api/useSearch';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import { PagedList } from '#/ui/lists/PagedList';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { TotalsLine } from '#/ui/lists/TotalsLine';
import { Card } from '#/ui/page/Card';
import { DetailRow } from '#/ui/page/DetailRow';
import { FollowUpTopBar } from '#/ui/page/FollowUpTopBar';
import { Screen } from '#/ui/page/Screen';
import { useHeader } from '#/ui/page/useHeader';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { applicationKey, type ApplyOnlineApplication } from './applications';
import { presetFilters, toFields } from './filters';

/** The applications for a subsidy in the state's portal and in the national one, searched by consumer number. */
export function MyApplicationList({ route }: ScreenProps<'MyApplicationList'>) {
  const [filters, setFilters] = useState(() => presetFilters(route.params));
  const search = useSearch();
  const applications = usePagedList<ApplyOnlineApplication>(
    'applyOnlineListapi',
    page => toFields(filters, search.text, page),
    { keyOf: applicationKey, okWhen: 'result', refusalMeans: 'empty', onFocus: true },
  );

  const openFilter = () => push('MyApplicationListFilter', { FILTERS: filters, onGoBack: setFilters });
  useHeader({ right: <FollowUpTopBar filterIcon="filter-outline" onFilterPress={openFilter} /> });

  return (
    <Screen scroll={false}>
      <SearchBarComponent {...search.bar} />
      <TotalsLine text={asText(applications.first?.total_application_count)} />
      <PagedList list={applications} renderItem={application => <ApplicationCard application={application} />} />
    </Screen>
  );
}

function ApplicationCard({ application }: { application: ApplyOnlineApplication }) {
  const status = application.discom_application_status;
  return (
    <Card onPress={() => push('MyApplicationDetails', { applicationId: application.app_id_encode })}>
      <Text style={CommonStyles.titleBold} numberOfLines={2}>
        {application.name}
      </Text>
      <View style={styles.standing}>
        <Text style={[CommonStyles.regular, styles.status]}>{status ? `(${status})` : ''}</Text>
        <Text style={[CommonStyles.small, styles.created]}>{application.created}</Text>
      </View>
      <DetailRow label={t('pvCapacityDc')} value={application.pv_capacity} />
      <DetailRow label="Application No" value={application.discom_application_no} />
      <DetailRow label="Customer No" value={application.consumer_no} />
      <DetailRow label={t('installer')} value={application.installer_name} />
      <DetailRow label={t('discom')} value={application.discom_name} />
    </Card>
  );
}

const styles = StyleSheet.create({
  standing: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 2, marginBottom: 6 },
  status: { flex: 1, color: colors.primary },
  created: { color: colors.textGray },
});
