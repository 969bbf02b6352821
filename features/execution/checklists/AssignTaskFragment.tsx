import { useOnReturn } from '#/core/api/useOnReturn';
import { usePagedList } from '#/core/api/usePagedList';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import { asText } from '#/core/values/conversions';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import { Button } from '#/ui/controls/Button';
import { PagedList } from '#/ui/lists/PagedList';
import { Screen } from '#/ui/page/Screen';
import { LinkCard } from '../LinkCard';
import type { AssignedChecklistGroup } from './progress';

/** The groups of a project's checklist that have been given to somebody. */
export function AssignTaskFragment({ projectId, permissions }: StageScreenParams<'projectId'>) {
  const groups = usePagedList<AssignedChecklistGroup>('assignedChecklist', { project_id: String(projectId) });
  // The former rows leave at once: a group opened from them would save its old state over the new one.
  useOnReturn(groups.reload);

  const overview = groups.rows.length > 0 && (
    <Button title={t('showAssignedChecklist')} onPress={() => push('AssignedChecklistDisplayScreen', { projectId })} />
  );

  return (
    <Screen scroll={false} footer={overview}>
      <PagedList
        list={groups}
        pull={false}
        renderItem={item => (
          <LinkCard
            title={asText(item.text)}
            onPress={() => push('AssignedChecklistsScreen', { item, projectId, permissions })}
          />
        )}
      />
    </Screen>
  );
}
