import { StyleSheet, View } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { confirm } from '#/core/dialogs';
import { numberedFiles } from '#/core/files/fileRecord';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { useRights } from '#/core/session/useRights';
import { AddImage } from '#/ui/attachments/AddImage';
import { useAttachments } from '#/ui/attachments/useAttachments';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import type { Choice } from '#/ui/choices/choices';
import { Button } from '#/ui/controls/Button';
import { DateField } from '#/ui/dates/DateField';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { useForm } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { useClose } from '#/ui/unsaved/useUnsavedWork';
import { amountIn, expenseRules, expenseValues, nameIn, OTHER_ITEM, toFields } from './expense';

/** Adds an expense to a project, or changes or deletes one. */
export function ExpenseForm({ route }: ScreenProps<'ExpenseForm'>) {
  const { PROJECT_ID, permissions } = route.params;
  const expense = route.params.mode === 'edit' ? route.params.expense : undefined;
  const { canDelete } = useRights(permissions);
  const items = useServerRecord<{ result?: Choice[] }>('dropdownExpense', { exp_id: '' }, { isList: true });
  const choices = listOf(items.reply?.result);
  const files = useAttachments({ files: listOf(expense?.file_data).map(({ file_url }) => file_url) });
  const close = useClose();
  const form = useForm(expenseValues(expense), expenseRules(choices));

  async function save() {
    const values = form.check();
    if (!values) return;
    const picked = numberedFiles('file_name', files.list('files'));
    const outcome = await send('addexpenses', toFields(PROJECT_ID, values, expense), { files: picked });
    if (tell(outcome, { ok: null })) close();
  }

  async function remove() {
    const question = { title: 'Delete expense?', text: form.values.name, no: t('cancel'), yes: t('delete') };
    if (!(await confirm({ ...question, danger: true }))) return;
    const outcome = await send('deleteexpense', { exp_id: String(expense?.exp_id) });
    if (tell(outcome, { ok: null })) close();
  }

  return (
    <Screen
      onSubmit={save}
      footer={
        <View style={styles.buttons}>
          {expense && canDelete && (
            <Button title={t('delete')} look="plainDanger" onPress={remove} style={styles.button} />
          )}
          <Button title={t(expense ? 'update' : 'submit')} onPress={save} style={styles.button} />
        </View>
      }
    >
      <Card style={styles.fields}>
        <ChoiceField label="Item" required choices={choices} from={items} {...form.choice('item')} />
        {form.values.item === OTHER_ITEM && <FloatingTextInput label="Other" {...form.text('other')} />}
        <FloatingTextInput label={t('name')} required filter={nameIn} {...form.text('name')} />
        <DateField label={t('date')} required {...form.choice('date')} />
        <FloatingTextInput
          label={t('amount')}
          required
          keyboardType="numeric"
          filter={amountIn}
          {...form.text('amount')}
        />
        <FloatingTextInput label={t('remarks')} multiline {...form.text('remark')} />
      </Card>
      <Card>
        <AddImage name="Upload Document" cameraEnabled galleryEnabled documentEnabled {...files.slot('files', 3)} />
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({
  fields: { gap: 8 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
