import { Pressable, StyleSheet, Text, View } from 'react-native';
import { isOn } from '#/core/api/flags';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { downloadReport, openFile } from '#/core/files/documents';
import type { Id } from '#/core/values/Id';
import { Icon, type IconName } from '#/ui/controls/Icon';
import { Section } from '#/ui/page/Section';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { whenFailed } from '../wording';
import type { BuildingList } from './buildingList';

/** The reports on a project's whole survey. The first two the server prepares; no file comes back. */
export function SummaryReports({ projectId, list }: { projectId: Id; list: BuildingList }) {
  const project_id = String(projectId);
  const request = async (request_file: 'pdf' | 'excel') =>
    tell(await send('getSiteSurveyRequestPdfExcel', { project_id, request_file }), whenFailed);

  return (
    <Section title="Summary Reports">
      <View style={styles.reports}>
        <Report icon="file-pdf-box" title="PDF" onPress={() => request('pdf')} />
        <Report icon="file-excel-box" title="Excel" onPress={() => request('excel')} />
        {isOn(list.is_show_summary) && (
          <Report
            icon="file-chart-outline"
            title="QuickReport"
            onPress={() => openFile(list.summary_report ?? '', `SummaryReport_${project_id}.pdf`)}
          />
        )}
        {isOn(list.is_show_jkreport) && (
          <Report
            icon="file-document-outline"
            title="J&K Mirelt"
            onPress={() => downloadReport('downloadJKreport', { project_id }, `J&K_Mirelt_Report_${project_id}.pdf`)}
          />
        )}
      </View>
    </Section>
  );
}

const Report = ({ icon, title, onPress }: { icon: IconName; title: string; onPress: () => unknown }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={title}
    onPress={() => void onPress()}
    style={({ pressed }) => [styles.report, pressed && styles.pressed]}
  >
    <Icon name={icon} size={34} color={colors.primary} />
    <Text style={CommonStyles.small}>{title}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  reports: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  report: { flexGrow: 1, minWidth: 44, alignItems: 'center', gap: 4 },
  pressed: { opacity: 0.6 },
});
