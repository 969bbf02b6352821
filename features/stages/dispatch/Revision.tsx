import { Pressable, StyleSheet, Text, View } from 'react-native';
import { usePagedList } from '#/core/api/usePagedList';
import { openFile } from '#/core/files/documents';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';
import { Icon } from '#/ui/controls/Icon';
import { PagedList } from '#/ui/lists/PagedList';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

type ChallanRevision = {
  id: Id;
  revison?: string;
  generated_by?: string;
  date?: string;
  delivery_challan?: string;
  get_pass?: string;
};

/** The delivery challans and gate passes of a project, revision by revision. */
export function Revision({ route }: ScreenProps<'Revision'>) {
  const revisions = usePagedList<ChallanRevision>(
    'challandetails',
    { projectid: String(route.params.PROJECT_ID) },
    { refusalMeans: 'empty' },
  );
  return (
    <Screen scroll={false}>
      <PagedList list={revisions} pull={false} renderItem={revision => <RevisionCard revision={revision} />} />
    </Screen>
  );
}

function RevisionCard({ revision }: { revision: ChallanRevision }) {
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <Text style={[CommonStyles.smallBold, styles.name]}>
          {revision.revison} {revision.generated_by}
        </Text>
        <Text style={CommonStyles.small}>{revision.date}</Text>
      </View>
      <View style={styles.row}>
        <Document caption={t('deliveryChalan')} link={revision.delivery_challan} />
        <View style={styles.rule} />
        <Document caption={t('gatePass')} link={revision.get_pass} />
      </View>
    </Card>
  );
}

const Document = ({ caption, link }: { caption: string; link?: string }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={caption}
    onPress={() => void openFile(link)}
    style={({ pressed }) => [styles.document, pressed && styles.pressed]}
  >
    <Icon name="download" size={28} color={colors.primary} />
    <Text style={CommonStyles.regular}>{caption}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  card: { gap: 12 },
  row: { flexDirection: 'row', gap: 12 },
  name: { flex: 1 },
  rule: { width: 1, backgroundColor: colors.grey },
  document: { flex: 1, alignItems: 'center', gap: 2, paddingVertical: 4 },
  pressed: { opacity: 0.5 },
});
