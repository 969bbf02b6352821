import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { type Answer, send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { usePagedList } from '#/core/api/usePagedList';
import { useSearch } from '#/core/api/useSearch';
import { openFile, openFileOnWeb } from '#/core/files/documents';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { Button } from '#/ui/controls/Button';
import { IconButton } from '#/ui/controls/IconButton';
import { EditButton } from '#/ui/controls/rowButtons';
import { PagedList } from '#/ui/lists/PagedList';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { Card } from '#/ui/page/Card';
import { DetailRow } from '#/ui/page/DetailRow';
import { FollowUpTopBar } from '#/ui/page/FollowUpTopBar';
import { Screen } from '#/ui/page/Screen';
import { useHeader } from '#/ui/page/useHeader';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { FilterLists } from './reports';

type InspectionReport = {
  id: Id;
  geda_application_no?: string;
  empaneled_vendor?: string;
  status?: string;
  customername?: string;
  is_downloadable?: unknown;
  download_url?: string;
};

async function downloadExcel() {
  const outcome = await send<{ result?: { file_path?: string } | null }>('downloadInspectionExcel', { random: 'XYZ' });
  if (tell(outcome, { ok: null })) await openFile(outcome.reply.result?.file_path || null);
}

/** The inspection reports that the user may see. */
export function SolarRooftopInspection({ route: { params } }: ScreenProps<'SolarRooftopInspection'>) {
  const filters = {
    created_by: asText(params?.selectedUser?.id),
    empaneled_vendor: asText(params?.selectedInstaller?.name),
    status: asText(params?.selectedInspectionStatus?.id),
  };
  // Each return of the filter starts the list anew, also with the same choices.
  const [returned, setReturned] = useState({ params, round: 0 });
  if (returned.params !== params) setReturned({ params, round: returned.round + 1 });

  const search = useSearch();
  const reports = usePagedList<InspectionReport, FilterLists & Pick<Answer, 'msg'> & { result?: unknown }>(
    'listInspection',
    page => ({ page, geda_application_no: search.text, ...filters }),
    { pullClears: search, round: returned.round },
  );
  const { first } = reports;

  // A filtered reply may name fewer installers and users than there are.
  const [unfiltered, setUnfiltered] = useState<FilterLists>();
  if (first?.result && first !== unfiltered && !Object.values(filters).some(Boolean)) setUnfiltered(first);

  const openFilter = () =>
    push('InspectionFilter', {
      inspectionFilterResponse: unfiltered,
      selectedInstallerUpdate: params?.selectedInstaller,
      selectedUserUpdate: params?.selectedUser,
      selectedInspectionStatusUpdate: params?.selectedInspectionStatus,
    });
  useHeader({ right: <FollowUpTopBar filterIcon="filter-outline" onFilterPress={openFilter} /> });

  return (
    <Screen scroll={false} footer={<Button title={t('downloadXls')} onPress={downloadExcel} />}>
      <SearchBarComponent {...search.bar} />
      <PagedList
        list={reports}
        pull={reports.rows.length > 0}
        emptyText={(!first?.result && first?.msg) || undefined}
        renderItem={report => <ReportCard report={report} />}
      />
    </Screen>
  );
}

function ReportCard({ report }: { report: InspectionReport }) {
  const number = asText(report.geda_application_no);
  const openSections = () => push('SolarRooftopInspection2', { inspectionId: report.id });
  return (
    <Card onPress={openSections} holdsButtons>
      <View style={styles.heading}>
        <Text style={[CommonStyles.titleBold, styles.number]} accessibilityRole="button" onPress={openSections}>
          {number}
        </Text>
        {report.is_downloadable === '1' ? (
          <IconButton
            icon="download"
            label={`Download ${number}`}
            color={colors.primary}
            onPress={() => openFileOnWeb(report.download_url)}
          />
        ) : (
          <EditButton label={`Edit ${number}`} onPress={openSections} />
        )}
      </View>
      <DetailRow label={t('empaneledVendor')} value={report.empaneled_vendor} />
      <DetailRow label={t('status')} value={report.status} />
      <DetailRow label={t('customerName')} value={report.customername} />
    </Card>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', marginTop: -8, marginRight: -8 },
  number: { flex: 1 },
});
