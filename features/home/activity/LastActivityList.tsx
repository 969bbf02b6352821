import { FlatList, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { listOf } from '#/core/api/listOf';
import type { Answer } from '#/core/api/send';
import { useServerRecord } from '#/core/api/useServerRecord';
import { openByName } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { isPro } from '#/core/session/isPro';
import { offerSignIn } from '#/core/session/offerSignIn';
import { useUser } from '#/core/store/useStore';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { Loaded } from '#/ui/page/states';
import type { LatestActivityEntry } from './activity';
import { RecentActivityItem } from './RecentActivityItem';

type Reply = Answer & { result?: LatestActivityEntry[] };

/** The stages that one project has been through, newest first. */
export function LastActivityList({ route }: ScreenProps<'LastActivityList'>) {
  const { project_id } = route.params;
  const activity = useServerRecord<Reply>(
    'getLatestActivityOfProject',
    { project_id: String(project_id) },
    { okWhen: 'result', isList: true },
  );
  const user = useUser();
  const { bottom } = useSafeAreaInsets();

  function openProject() {
    if (!user) return offerSignIn();
    if (isPro(user)) openByName('ProjectDashBoard', { PROJECT_ID: project_id });
    else openByName('ProjectDetails', { projectId: project_id });
  }

  return (
    <Screen scroll={false}>
      <Loaded from={activity}>
        {({ result }) => (
          <FlatList
            data={listOf(result)}
            keyExtractor={(entry, index) => `${entry.id} ${index}`}
            renderItem={({ item }) => (
              <Card onPress={openProject}>
                <RecentActivityItem entry={item} />
              </Card>
            )}
            contentContainerStyle={[styles.list, { paddingBottom: bottom + 24 }]}
          />
        )}
      </Loaded>
    </Screen>
  );
}

const styles = StyleSheet.create({ list: { padding: 16, gap: 12 } });
