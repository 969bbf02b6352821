import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isSet } from '#/core/api/flags';
import { listOf } from '#/core/api/listOf';
import { settings } from '#/core/config/settings';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import { formatDay, parseDay } from '#/core/values/dates';
import { ProjectField, useProjectSuggestions } from '#/domain/projects/ProjectField';
import type { Choice } from '#/ui/choices/choices';
import { CustomMonthYear } from '#/ui/dates/CustomMonthYear';
import { CustomYearPicker } from '#/ui/dates/CustomYearPicker';
import { DateField } from '#/ui/dates/DateField';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { Loaded, TryAgainBar } from '#/ui/page/states';
import { TabBar } from '#/ui/page/TabBar';
import { colors } from '#/ui/theme/colors';
import { WebContent } from '#/ui/viewers/WebContent';
import { PeriodChart } from '../PeriodChart';
import { useReadings } from '../useReadings';
import { ContactCard, Figures, PlantCard } from './cards';
import type { StringData } from './records';
import { Strings } from './Strings';
import { useGeneration } from './useGeneration';

const tabs = [
  { id: 'history', text: t('historicalProduction') },
  { id: 'strings', text: t('string') },
] as const;
type Tab = (typeof tabs)[number]['id'];

const periods = [
  { id: 'D', text: t('day') },
  { id: 'M', text: t('month') },
  { id: 'Y', text: t('year') },
] as const;

/** What a plant generates: the one that it is opened for, or in its tab one that the user picks. */
export function GenerationMonitoringScreen({ route: { params } }: ScreenProps<'GenerationMonitoringScreen'>) {
  const linked = params?.isInvertorConnected === undefined || isSet(params.isInvertorConnected);
  if (!linked)
    return (
      <Screen scroll={false}>
        <WebContent url={settings.monitoringUrl} />
      </Screen>
    );
  return params?.from ? <Plant projectId={asText(params.projectId)} /> : <ChosenPlant />;
}

function ChosenPlant() {
  const latest = useProjectSuggestions('', true);
  const [picked, setPicked] = useState<Choice>();
  const project = picked ?? listOf(latest.reply?.result)[0];
  return (
    <View style={styles.page}>
      <Loaded from={latest}>
        {() => (
          <ProjectField project={project} onChange={setPicked}>
            <Plant projectId={asText(project?.id)} />
          </ProjectField>
        )}
      </Loaded>
    </View>
  );
}

function Plant({ projectId }: { projectId: string }) {
  const [tab, setTab] = useState<Tab>('history');
  const { period, date, info, rows, record, showPeriod, showDate } = useGeneration(projectId);
  const strings = useReadings<{ data?: StringData }>(
    'getGenerationStringData',
    { project_id: projectId },
    tab === 'strings',
  );

  function showTab(tapped: Tab) {
    if (tapped === 'strings' && tab === 'strings') void strings.reload();
    setTab(tapped);
  }

  return (
    <Screen>
      <PlantCard key={`${projectId}/${asText(info?.Device_SRNo)}`} info={info} />
      <View style={styles.tabs}>
        <TabBar grey tabs={tabs} active={tab} onChange={showTab} />
      </View>
      {tab === 'strings' ? (
        <>
          {record.problem ? <TryAgainBar problem={record.problem} onPress={record.reload} /> : null}
          <Strings from={strings} />
        </>
      ) : (
        <Card style={styles.history}>
          <View style={styles.tabs}>
            <TabBar grey tabs={periods} active={period} onChange={showPeriod} />
          </View>
          {period === 'D' && (
            <DateField label={t('date')} value={formatDay(date)} onChange={day => showDate(parseDay(day)!)} />
          )}
          {period === 'M' && <CustomMonthYear selectedDate={date} onDateSelect={showDate} />}
          {period === 'Y' && <CustomYearPicker key={date.getFullYear()} selectedDate={date} onDateSelect={showDate} />}
          <Figures info={info} />
          <PeriodChart period={period} rows={rows} from={projectId ? record : undefined} />
        </Card>
      )}
      <ContactCard info={info} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.windowBackground },
  tabs: { borderRadius: 10, overflow: 'hidden' },
  history: { gap: 12 },
});
