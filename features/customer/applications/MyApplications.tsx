import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { usePagedList } from '#/core/api/usePagedList';
import { t } from '#/core/i18n/translate';
import { asText } from '#/core/values/conversions';
import { PagedList } from '#/ui/lists/PagedList';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { Card } from '#/ui/page/Card';
import { DetailRow } from '#/ui/page/DetailRow';
import { Screen } from '#/ui/page/Screen';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { applicationKey, type ApplyOnlineApplication } from './applications';

const unfiltered = {
  status: '',
  customer_type: '',
  created_by: '',
  branch_id: '',
  para_project_type_id: '',
  scheme_id: '',
  from_date: '',
  to_date: '',
};

/** The side menu's plain list of applications. It searches when the keyboard's key is pressed. */
export function MyApplications() {
  const [typed, setTyped] = useState('');
  const [{ consumer_no, round }, setSearch] = useState({ consumer_no: '', round: 0 });
  const applications = usePagedList<ApplyOnlineApplication>(
    'applyOnlineList',
    page => ({ page, ...unfiltered, ...(consumer_no ? { consumer_no } : {}) }),
    { keyOf: applicationKey, okWhen: 'result', round },
  );

  return (
    <Screen scroll={false}>
      <SearchBarComponent
        placeholder="Search"
        searchValue={typed}
        onSearch={setTyped}
        onSubmitEditing={() => setSearch({ consumer_no: typed, round: round + 1 })}
      />
      <PagedList
        list={applications}
        pull={false}
        emptyText={null}
        renderItem={application => <ApplicationFacts application={application} />}
      />
    </Screen>
  );
}

function ApplicationFacts({ application }: { application: ApplyOnlineApplication }) {
  const capacity = asText(application.pv_capacity);
  const isKnown = capacity !== '' && capacity !== '-';
  return (
    <Card>
      <Text style={[CommonStyles.titleBold, styles.name]}>{application.name}</Text>
      <DetailRow even label={t('pendingToSubmit')} value={application.created} />
      <DetailRow even label={t('pvCapacityDc')} value={isKnown ? `${capacity} kW to be installed` : '-'} />
      <DetailRow even label={t('applicationNoDot')} value={application.discom_application_no} />
      <DetailRow even label="Consumer No." value={application.consumer_no} />
      <DetailRow even label={t('installer')} value={application.installer_name} />
      <DetailRow even label={t('discom')} value={application.discom_name} />
    </Card>
  );
}

const styles = StyleSheet.create({ name: { marginBottom: 6 } });
