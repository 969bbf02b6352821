import { StyleSheet, Text, View } from 'react-native';
import { listOf, type ServerList } from '#/core/api/listOf';
import { usePagedList } from '#/core/api/usePagedList';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { PagedList } from '#/ui/lists/PagedList';
import { DetailRow } from '#/ui/page/DetailRow';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { SideBySide } from '#/ui/page/SideBySide';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { CustomImageComponent } from '#/ui/viewers/CustomImageComponent';
import { DEALER, INSTALLER, INTERNAL } from './assignment';
import type { ChecklistProgress } from './progress';

type Activity = ChecklistProgress & { percent_achieved?: unknown; complete_by?: string };

type AssignedChecklistOverview = {
  id: Id;
  text?: string;
  is_external?: unknown;
  assigned_customers?: string;
  internal_with?: string;
  checklist?: ServerList<Activity>;
};

const figures: [label: string, field: keyof Activity][][] = [
  [
    [t('quantity'), 'quantity'],
    [t('completed'), 'quantity_achieved'],
    [t('achievedInPercent'), 'percent_achieved'],
  ],
  [
    [t('startDate'), 'start_date'],
    [t('endDate'), 'end_date'],
    [t('completedBy'), 'complete_by'],
  ],
];

/** Who has each assigned group, and how far they have come. */
export function AssignedChecklistDisplayScreen({ route }: ScreenProps<'AssignedChecklistDisplayScreen'>) {
  const groups = usePagedList<AssignedChecklistOverview>(
    'getAssignedChecklist',
    { project_id: String(route.params.projectId) },
    { okWhen: 'anyCase' },
  );
  return (
    <Screen scroll={false}>
      <PagedList list={groups} pull={false} renderItem={group => <GroupCard group={group} />} />
    </Screen>
  );
}

function GroupCard({ group }: { group: AssignedChecklistOverview }) {
  const type = asText(group.is_external);
  const assignees = (wanted: string) => (type === wanted ? group.assigned_customers : undefined);
  const coordinator = type === DEALER || type === INSTALLER ? group.internal_with : undefined;
  return (
    <Section title={asText(group.text)} folds="closed">
      <View>
        <DetailRow label={t('internal')} value={assignees(INTERNAL) || coordinator} />
        <DetailRow label={t('extDealer')} value={assignees(DEALER)} />
        <DetailRow label={t('quorviReg')} value={assignees(INSTALLER)} />
      </View>
      {listOf(group.checklist).map(activity => (
        <ActivityFigures key={activity.id} activity={activity} />
      ))}
    </Section>
  );
}

function ActivityFigures({ activity }: { activity: Activity }) {
  const { text, checklistimage } = activity;
  return (
    <View style={styles.activity}>
      <View style={styles.heading}>
        <Text style={[CommonStyles.regularBold, styles.name]}>{text}</Text>
        {checklistimage ? (
          <CustomImageComponent
            source={checklistimage}
            label={`Photo of ${asText(text)}`}
            fit="cover"
            style={styles.photo}
          />
        ) : null}
      </View>
      {figures.map((row, index) => (
        <SideBySide key={index}>
          {row.map(([label, field]) => (
            <View key={field}>
              <Text style={[CommonStyles.small, styles.label]}>{label}</Text>
              <Text style={CommonStyles.regular}>{asText(activity[field] || '-')}</Text>
            </View>
          ))}
        </SideBySide>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  activity: { gap: 8, paddingTop: 10, borderTopWidth: 1, borderTopColor: colors.inActiveBackground },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
  photo: { width: 50, height: 50, borderRadius: 6 },
  label: { color: colors.textGray },
});
