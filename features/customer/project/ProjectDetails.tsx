import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { listOf, type ServerList } from '#/core/api/listOf';
import { useLastKnown } from '#/core/api/useLastKnown';
import { useServerRecord } from '#/core/api/useServerRecord';
import { open, push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { BasicProjectCard } from '#/domain/projects/BasicProjectCard';
import type { BasicProject } from '#/domain/projects/rows';
import { IconButton } from '#/ui/controls/IconButton';
import { MenuTouchableIcon } from '#/ui/controls/MenuTouchableIcon';
import { Card } from '#/ui/page/Card';
import { Grid } from '#/ui/page/Grid';
import { Screen } from '#/ui/page/Screen';
import { Loaded, NoDataComponent } from '#/ui/page/states';
import { tileTargets } from './tileTargets';

type BasicProjectDetail = BasicProject & {
  enquiry_id: Id | null;
  icon_url?: ServerList<{ title: string | null; url: string | null }>;
};

/** A customer's project: where it stands, and a tile for everything that the server offers for it. */
export function ProjectDetails({ route, navigation }: ScreenProps<'ProjectDetails'>) {
  const projectId = route.params?.projectId;
  const detail = useServerRecord<{ result?: BasicProjectDetail }>(
    'projectDetail',
    { project_id: asText(projectId) },
    { okWhen: 'result', onFocus: true, when: Boolean(projectId) },
  );
  const project = useLastKnown(detail.reply?.result);

  // Its own `replace`: this runs while the screen is first drawn, when the stack doesn't know it yet.
  useEffect(() => {
    if (!projectId) navigation.replace('MyProjectsScreen');
  }, [projectId, navigation]);

  if (!projectId) return null;
  return (
    <Screen>
      <Loaded from={detail}>
        {() => (project ? <Hub projectId={projectId} project={project} /> : <NoDataComponent />)}
      </Loaded>
    </Screen>
  );
}

function Hub({ projectId, project }: { projectId: Id; project: BasicProjectDetail }) {
  const tiles = listOf(project.icon_url);
  const edit = () => push('CreateNewEnquiry', { isInquiry: project.enquiry_id, isEditLead: 1 });

  function openTile(title: string | null) {
    const target = tileTargets(projectId).get(title);
    if (target) open(target);
  }

  return (
    <>
      <BasicProjectCard
        project={project}
        // What is edited is the enquiry, and not every project came from one.
        corner={project.enquiry_id ? <IconButton icon="square-edit-outline" label="Edit" onPress={edit} /> : undefined}
      />
      {tiles.length > 0 && (
        <Card style={styles.tiles}>
          <Grid columns={4}>
            {tiles.map(({ title, url }, index) => (
              <MenuTouchableIcon
                key={index}
                item={{ title: asText(title), image: asText(url) }}
                onPress={() => openTile(title)}
              />
            ))}
          </Grid>
        </Card>
      )}
    </>
  );
}

const styles = StyleSheet.create({ tiles: { paddingHorizontal: 4, paddingVertical: 18 } });
