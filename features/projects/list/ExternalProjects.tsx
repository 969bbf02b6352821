import { StyleSheet, Text } from 'react-native';
import { saysNoRows } from '#/core/api/pages';
import type { Answer } from '#/core/api/send';
import { usePagedList } from '#/core/api/usePagedList';
import type { Id } from '#/core/values/Id';
import { PagedList } from '#/ui/lists/PagedList';
import { Card } from '#/ui/page/Card';
import { DetailRow } from '#/ui/page/DetailRow';
import { Screen } from '#/ui/page/Screen';
import { CommonStyles } from '#/ui/theme/CommonStyles';

type ExternalProject = { id: Id } & Record<'name' | 'address' | 'city' | 'state' | 'status', string | null>;

const rowsOf = (reply: Answer) => (saysNoRows(reply) ? [] : reply.result);

const addressOf = ({ address, city, state }: ExternalProject) =>
  [address, [city, state].filter(Boolean).join(' ')].filter(Boolean).join(', ');

/** The projects of other companies on which this one works. */
export function ExternalProjects() {
  const list = usePagedList<ExternalProject>('externalProjectList', page => ({ page }), { untilEmpty: true, rowsOf });
  return (
    <Screen scroll={false}>
      <PagedList list={list} pull={false} renderItem={project => <ExternalProjectCard project={project} />} />
    </Screen>
  );
}

const ExternalProjectCard = ({ project }: { project: ExternalProject }) => (
  <Card>
    <Text style={[CommonStyles.titleBold, styles.title]}>{project.name || '-'}</Text>
    <DetailRow label="Address" value={addressOf(project)} />
    <DetailRow label="Status" value={project.status} />
  </Card>
);

const styles = StyleSheet.create({ title: { marginBottom: 6 } });
