import { isOne } from '#/core/api/flags';
import { useLastKnown } from '#/core/api/useLastKnown';
import { useServerRecord } from '#/core/api/useServerRecord';
import type { ScreenProps } from '#/core/navigation/screens';
import { useRights } from '#/core/session/useRights';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { Loaded } from '#/ui/page/states';
import type { ProjectHistoryData } from './record';
import { sections } from './sections';

/** The whole story of a project on one page. The server says which sections it has. */
export function ProjectHistory({ route }: ScreenProps<'ProjectHistory'>) {
  const { projectId, permissions } = route.params;
  const { canWrite, canDelete } = useRights(permissions);
  const history = useServerRecord<{ result?: ProjectHistoryData }>(
    'getProjectHistorydata',
    { project_id: String(projectId) },
    { onFocus: true },
  );
  const record: ProjectHistoryData = useLastKnown(history.reply?.result) ?? {};
  const stale = Boolean(history.problem) || !history.reply?.result;
  const setting = { projectId, permissions, canWrite, canDelete, stale, reload: history.reload };

  // Outside the page, so that a failed reload is told however far it is scrolled.
  return (
    <Loaded from={history}>
      {() => (
        <Screen>
          {sections
            .filter(({ flag }) => !flag || isOne(record[flag]))
            .map(({ title, body }) => (
              <Section key={title} title={title} folds="closed">
                {body(record, setting)}
              </Section>
            ))}
        </Screen>
      )}
    </Loaded>
  );
}
