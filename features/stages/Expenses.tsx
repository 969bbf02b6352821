import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { usePagedList } from '#/core/api/usePagedList';
import { viewFile } from '#/core/files/documents';
import { fileOnServer } from '#/core/files/fileRecord';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { useRights } from '#/core/session/useRights';
import { Thumbnail } from '#/ui/attachments/Thumbnail';
import { FloatingButton } from '#/ui/controls/FloatingButton';
import { EditButton } from '#/ui/controls/rowButtons';
import { PagedList } from '#/ui/lists/PagedList';
import { Card } from '#/ui/page/Card';
import { DetailRow } from '#/ui/page/DetailRow';
import { Screen } from '#/ui/page/Screen';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { ProjectExpense } from './expense';

/** The expenses of a project. They load again when the form closes. */
export function Expenses({ route }: ScreenProps<'Expenses'>) {
  const { PROJECT_ID, permissions } = route.params;
  const expenses = usePagedList<ProjectExpense>(
    'addexpenses',
    { project_id: String(PROJECT_ID) },
    { keyOf: expense => expense.exp_id, refusalMeans: 'empty', onFocus: true },
  );
  const { canWrite } = useRights(permissions);
  // An expense opened from a list that could not be loaded again would be saved with its former amount.
  const mayEdit = canWrite && !expenses.problem;

  const add = () => push('ExpenseForm', { PROJECT_ID, mode: 'add', permissions });
  const edit = (expense: ProjectExpense) => push('ExpenseForm', { PROJECT_ID, mode: 'edit', expense, permissions });

  return (
    <Screen scroll={false}>
      <PagedList
        list={expenses}
        renderItem={expense => <ExpenseCard expense={expense} onEdit={mayEdit ? edit : undefined} />}
      />
      {canWrite && <FloatingButton label="Add expense" onPress={add} />}
    </Screen>
  );
}

type CardProps = { expense: ProjectExpense; onEdit?: (expense: ProjectExpense) => void };

function ExpenseCard({ expense, onEdit }: CardProps) {
  const files = listOf(expense.file_data);
  return (
    <Card>
      <View style={styles.head}>
        <Text style={[CommonStyles.titleBold, styles.title]}>{expense.expense_name}</Text>
        {onEdit && <EditButton label={`Edit ${expense.expense_name ?? 'expense'}`} onPress={() => onEdit(expense)} />}
      </View>
      <DetailRow label={t('name')} value={expense.expense_name} />
      <DetailRow label={t('date')} value={expense.e_date} />
      <DetailRow label={t('amountInInr')} value={expense.amount} />
      <DetailRow label={t('addBy')} value={expense.created_by} />
      {files.length > 0 && (
        <ScrollView horizontal contentContainerStyle={styles.files}>
          {files.map(({ file_url }) => (
            <Thumbnail key={file_url} file={fileOnServer(file_url)} onPress={() => viewFile(file_url)} />
          ))}
        </ScrollView>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  title: { flex: 1 },
  files: { gap: 10, paddingTop: 10 },
});
