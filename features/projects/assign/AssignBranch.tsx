/*
 * Lists the company's branches as single-choice cards, marks the project's present one and saves
 * the one chosen. A project that has a branch needs two requests in sequence, first its own branch
 * and then the list; one without a branch needs just the list. needing turns refused or unusable
 * answers into a problem with its own wording, which Loaded receives through the combined record.
 * A tap is kept apart from the stored branch and takes precedence over it.
 */
import { useState } from 'react';
import { holdsAnything, listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell, toast } from '#/core/api/tell';
import { allOf, type ServerRecord, useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import { replace, returnTo } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';
import { type Choice, choiceOf } from '#/ui/choices/choices';
import { TickCard } from '#/ui/choices/TickRow';
import { Button } from '#/ui/controls/Button';
import { Screen } from '#/ui/page/Screen';
import { Loaded } from '#/ui/page/states';

/** The record, unless the server's answer is of no use: that is a problem, told in these words. */
const needing = <Reply,>(record: ServerRecord<Reply>, isUsable: (reply: Reply) => boolean, problem: string) =>
  record.reply && (record.refusals.length || !isUsable(record.reply))
    ? { ...record, reply: undefined, problem }
    : record;

/** The company's branches, after the project's own one when it has any. */
function useBranches(project_id: string, hasBranch: boolean) {
  // Every unrefused reply is usable here, even one without data; the project then simply has no
  // marked branch.
  const current = needing(
    useServerRecord<{ data?: { branch_id?: Id } | null }>(
      'getAssignBranchList',
      { project_id },
      { when: hasBranch, refusalMeans: 'empty' },
    ),
    () => true,
    'Failed to fetch branch data.',
  );
  // The list waits until the present branch is known. Since needing removes a refused reply, a
  // failure of the first request also holds back this one.
  const all = needing(
    useServerRecord<{ data?: Choice[] }>(
      'getAssignProjectBranchList',
      { rand: '123' },
      { when: !hasBranch || current.reply !== undefined, refusalMeans: 'empty', isList: true },
    ),
    reply => !holdsAnything(reply) || Array.isArray(reply.data),
    hasBranch ? 'Failed to fetch project list.' : 'Failed to fetch data.',
  );
  // Without a branch the first request is never made, so its record is left out rather than waited
  // for.
  return {
    loaded: hasBranch ? allOf(current, all) : allOf(all),
    branches: listOf(all.reply?.data),
    currentId: current.reply?.data?.branch_id,
  };
}

/** Hands a lead or a project to one of the company's branches. */
export function AssignBranch({ route }: ScreenProps<'AssignBranch'>) {
  const project_id = String(route.params.PROJECT_ID);
  const { loaded, branches, currentId } = useBranches(project_id, Boolean(route.params.branchId));
  const [tapped, setTapped] = useState<Id>();
  // With branch 2 stored and 3 tapped, 3 is marked; before a tap it is 2.
  const marked = choiceOf(branches, tapped ?? currentId);

  async function handleSubmitAssignBranch() {
    if (!marked) return toast('Please select at least one branch.');
    const outcome = await send(
      'saveAssignProjectBranch',
      { project_id, branch_id: String(marked.id) },
      { okWhen: 'Ok' },
    );
    // A project list already in the stack is returned to. If there is none, returnTo gives false
    // and this screen is replaced by a new list.
    if (tell(outcome) && !returnTo('ProjectsListScreen', {})) replace('ProjectsListScreen');
  }

  return (
    <Screen footer={<Button title={t('submit')} onPress={handleSubmitAssignBranch} />}>
      <Loaded<unknown> from={loaded}>
        {() =>
          branches.map(branch => (
            <TickCard
              key={branch.id}
              single
              title={branch.text}
              ticked={branch === marked}
              onPress={() => setTapped(branch.id)}
            />
          ))
        }
      </Loaded>
    </Screen>
  );
}
