/*
 * Loads a project's stages with their co-workers and lets the user tick who works in each, by hand
 * or by picking a team. AssignProject fetches the record and Assignment edits a local copy of it,
 * while the loaded stages stay at hand for comparison. Ticks live in the stage rows themselves and
 * are turned into entries when submitting. The screen is left after an accepted submission.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { isSet } from '#/core/api/flags';
import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell, toast } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';
import { CoworkerTickList } from '#/domain/coworkers/CoworkerTickList';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import type { Choice } from '#/ui/choices/choices';
import { Button } from '#/ui/controls/Button';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { Loaded } from '#/ui/page/states';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { type AssignmentStage, coworkersOf, entriesOf, isTicked, withFlipped, withTeam } from './assignment';

/** Says who works on a project, stage by stage. */
export function AssignProject({ route, navigation }: ScreenProps<'AssignProject'>) {
  const projectId = String(route.params.PROJECT_ID);
  const record = useServerRecord<{ result?: AssignmentStage[]; teamListData?: Choice[] }>('buisnessDeveloperList', {
    project_id: projectId,
  });
  return (
    <Loaded from={record}>
      {({ result, teamListData }) => (
        <Assignment
          projectId={projectId}
          stored={listOf(result)}
          teams={listOf(teamListData)}
          onSaved={() => navigation.goBack()}
        />
      )}
    </Loaded>
  );
}

type Props = { projectId: string; stored: AssignmentStage[]; teams: Choice[]; onSaved: () => void };

/**
 * stored seeds the state once, on mounting; a later value of it does not overwrite the user's
 * ticks.
 */
function Assignment({ projectId, stored, teams, onSaved }: Props) {
  const [stages, setStages] = useState(stored);
  const [team, setTeam] = useState('');

  // The field takes the team after the server has answered, so a failed request leaves both the
  // shown team and the ticks alone.
  async function chooseTeam(team_id: string) {
    const outcome = await send<{ result?: Id[] }>('getTeamCustomerData', { team_id });
    if (!tell(outcome, { ok: null })) return;
    setTeam(team_id);
    // The update works on the stages as they are now, not as they were before the request, because
    // rows may have been ticked while it ran.
    setStages(known => withTeam(known, listOf(outcome.reply.result)));
  }

  async function submit() {
    const entries = entriesOf(stages);
    // An empty list takes everybody off the project, so it is sent when there was somebody.
    if (!entries.length && !entriesOf(stored).length) return toast('Please select atleast one item');
    // The entries travel as JSON text, with the ids of a stage joined by commas: stage 3 with 202
    // and 203 becomes {"stageID":3,"coworker":"202,203"}.
    const fields = { projects_id: projectId, assign_customer_ids: JSON.stringify(entries) };
    if (tell(await send('projectAssignBd', fields))) onSaved();
  }

  // withFlipped finds the tapped row by object identity, so the rows drawn must come from the same
  // stages value that is passed to it. Clearing the team empties just the field; the ticks that
  // the team brought stay and are still submitted.
  return (
    <Screen footer={<Button title={t('submit')} onPress={submit} />}>
      <Card>
        <ChoiceField
          label="Teams"
          title="Team"
          choices={teams}
          value={team}
          onChange={id => void chooseTeam(id)}
          onClear={() => setTeam('')}
          clearStays
        />
      </Card>
      {stages.map(stage => (
        <Section key={stage.id} title={stage.label}>
          {isSet(stage.has_child) ? (
            <CoworkerTickList
              coworkers={coworkersOf(stage)}
              nameOf={({ coworker }) => coworker}
              isTicked={isTicked}
              onPress={coworker => setStages(withFlipped(stages, coworker))}
            />
          ) : (
            <Text style={[CommonStyles.regular, styles.nobody]}>{stage.err_msg}</Text>
          )}
        </Section>
      ))}
    </Screen>
  );
}

const styles = StyleSheet.create({ nobody: { color: colors.textGray } });
