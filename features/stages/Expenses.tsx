import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { useServerRecord } from '#/core/api/useServerRecord';
import { openStoredFile } from '#/core/files/documents';
import { fileOnServer } from '#/core/files/fileRecord';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { useRights } from '#/core/session/useRights';
import { Thumbnail } from '#/ui/attachments/Thumbnail';
import { FloatingButton } from '#/ui/controls/FloatingButton';
import { IconButton } from '#/ui/controls/IconButton';
import { Card } from '#/ui/page/Card';
import { DetailRow } from '#/ui/page/DetailRow';
import { Screen } from '#/ui/page/Screen';
import { Loaded, NoDataComponent } from '#/ui/page/states';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { ProjectExpense } from './expense';

/** The expenses of a project. They load again when the form closes. */
export function Expenses({ route, navigation }: ScreenProps<'Expenses'>) {
  const { PROJECT_ID, permissions } = route.params;
  const expenses = useServerRecord<{ result?: ProjectExpense[] }>(
    'addexpenses',
    { project_id: String(PROJECT_ID) },
    { onFocus: true },
  );
  const { canWrite } = useRights(permissions);

  const edit = (expense: ProjectExpense) =>
    navigation.push('ExpenseForm', { PROJECT_ID, mode: 'edit', expense, permissions });

  return (
    <>
      <Screen>
        <Loaded from={expenses}>
          {({ result }) =>
            listOf(result).length ? (
              listOf(result).map(expense => (
                <ExpenseCard
                  key={expense.exp_id}
                  expense={expense}
                  onEdit={canWrite ? () => edit(expense) : undefined}
                />
              ))
            ) : (
              <NoDataComponent />
            )
          }
        </Loaded>
      </Screen>
      {canWrite && (
        <FloatingButton
          label="Add expense"
          onPress={() => navigation.push('ExpenseForm', { PROJECT_ID, mode: 'add', permissions })}
        />
      )}
    </>
  );
}

function viewFile(url: string) {
  if (url.toLowerCase().endsWith('.pdf')) void openStoredFile(url);
  else push('ImageViewer', { imageList: [url], index: 0 });
}

function ExpenseCard({ expense, onEdit }: { expense: ProjectExpense; onEdit?: () => void }) {
  return (
    <Card>
      <View style={styles.head}>
        <Text style={[CommonStyles.titleBold, styles.title]}>{expense.expense_name}</Text>
        {onEdit && <IconButton icon="pencil-outline" label={`Edit ${expense.expense_name}`} onPress={onEdit} />}
      </View>
      <DetailRow label={t('date')} value={expense.e_date} />
      <DetailRow label={t('amountInInr')} value={expense.amount} />
      <DetailRow label={t('addBy')} value={expense.created_by} />
      {listOf(expense.file_data).length ? (
        <ScrollView horizontal contentContainerStyle={styles.files}>
          {listOf(expense.file_data).map(({ file_url }) => (
            <Thumbnail key={file_url} file={fileOnServer(file_url)} onPress={() => viewFile(file_url)} />
          ))}
        </ScrollView>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  title: { flex: 1 },
  files: { gap: 10, paddingTop: 10 },
});
