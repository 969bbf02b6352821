import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { usePagedList } from '#/core/api/usePagedList';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { Button } from '#/ui/controls/Button';
import { FloatingButton } from '#/ui/controls/FloatingButton';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { PagedList } from '#/ui/lists/PagedList';
import { CustomBottomSheet } from '#/ui/overlays/CustomBottomSheet';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

type ProjectRemark = { id: number | string; comment: string | null; customers: string | null; created: string | null };

/** What has been written about a project, and a sheet to add to it. */
export function Remarks({ route }: ScreenProps<'Remarks'>) {
  const project_id = String(route.params.PROJECT_ID);
  const remarks = usePagedList<ProjectRemark>('getProjectComments', page => ({ project_id, page, length: '10' }), {
    refusalMeans: 'empty',
  });
  const [adding, setAdding] = useState(false);
  const [text, setText] = useState('');

  async function add() {
    const outcome = await send('addProjectComments', { project_id, comment: text });
    if (!tell(outcome, { ok: null })) return; // the sheet stays open with the text
    setAdding(false);
    setText('');
    remarks.reload();
  }

  return (
    <Screen scroll={false}>
      <PagedList list={remarks} pull={false} renderItem={remark => <RemarkCard remark={remark} />} />
      <FloatingButton label="Add remark" onPress={() => setAdding(true)} />
      <CustomBottomSheet isVisible={adding} toggleModal={() => setAdding(false)} title="Add Remarks">
        <View style={styles.form}>
          <FloatingTextInput label="Remarks" inputValue={text} onChangeText={setText} multiline />
          <Button title={t('submit')} onPress={add} />
        </View>
      </CustomBottomSheet>
    </Screen>
  );
}

function RemarkCard({ remark }: { remark: ProjectRemark }) {
  return (
    <Card>
      <Text style={CommonStyles.regularBold}>{remark.comment}</Text>
      <View style={styles.facts}>
        <Text style={[CommonStyles.small, styles.fact]}>By: {remark.customers}</Text>
        <Text style={[CommonStyles.small, styles.fact]}>On: {remark.created}</Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  form: { padding: 20, gap: 20 },
  facts: { flexDirection: 'row', gap: 12, marginTop: 8 },
  fact: { flex: 1, color: colors.textGray },
});
