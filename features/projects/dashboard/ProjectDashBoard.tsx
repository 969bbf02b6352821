import { StyleSheet, Text, View } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { within } from '#/core/values/within';
import { HeaderButton } from '#/ui/page/HeaderButton';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { Loaded } from '#/ui/page/states';
import { useHeader } from '#/ui/page/useHeader';
import { useTilesInRow } from '#/ui/page/useTilesInRow';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { handleItemClick, type Project } from './actions';
import { leadPermissions, planPermissions, titleOf, useProjectDashboard } from './dashboard';
import { StageTile } from './StageTile';

const MARGINS = 44; // of the page and the card, on both sides
const LONGEST_WORD = 86; // points; "Commissioning" must not break

/** The hub of one project: every stage and report that the server offers this user. */
export function ProjectDashBoard({ route: { params } }: ScreenProps<'ProjectDashBoard'>) {
  const { PROJECT_ID, isFrom, isInquiry } = params;
  const dashboard = useProjectDashboard(PROJECT_ID, isFrom);

  useHeader({
    title: titleOf(dashboard.reply?.result?.project_name),
    right: (
      <>
        {isInquiry && dashboard.reply ? (
          <HeaderButton
            icon="pencil-outline"
            label="Edit lead"
            onPress={() =>
              push('CreateNewEnquiry', {
                isInquiry,
                isEditLead: 1,
                permissions: leadPermissions(dashboard.reply?.result),
              })
            }
          />
        ) : null}
        <HeaderButton
          icon="currency-inr"
          label="Payment history"
          onPress={() => push('PaymentHistory', { PROJECT_ID, permissions: planPermissions(dashboard.reply?.result) })}
        />
        <HeaderButton icon="comment-text-outline" label="Remarks" onPress={() => push('Remarks', { PROJECT_ID })} />
      </>
    ),
  });

  return (
    <>
      <Text style={[CommonStyles.small, styles.serial]}>SRN - {PROJECT_ID}</Text>
      <Loaded from={dashboard}>
        {({ result }) => (
          <Screen>
            <Stages project={{ ...params, result: result || {} }} />
          </Screen>
        )}
      </Loaded>
    </>
  );
}

function Stages({ project }: { project: Project }) {
  const columns = within(useTilesInRow(MARGINS, LONGEST_WORD), 1, 5);
  return listOf(project.result.project_status).map(({ title, child }, index) => (
    <Section key={index} title={title}>
      <View style={styles.tiles}>
        {listOf(child).map(item => (
          <StageTile key={item.id} item={item} columns={columns} onPress={() => handleItemClick(item, project)} />
        ))}
      </View>
    </Section>
  ));
}

const styles = StyleSheet.create({
  serial: {
    paddingHorizontal: 16,
    paddingVertical: 4,
    backgroundColor: colors.white,
    textAlign: 'right',
    color: colors.textGray,
  },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -8 },
});
