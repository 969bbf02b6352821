import { StyleSheet } from 'react-native';
import { isOne } from '#/core/api/flags';
import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { messageOf, tell, toast } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import { CompletionFields } from '#/domain/tasks/CompletionFields';
import { DurationFields } from '#/domain/tasks/DurationFields';
import { taskStatuses } from '#/domain/tasks/statuses';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import type { Choice } from '#/ui/choices/choices';
import { Button } from '#/ui/controls/Button';
import { DateTimeField } from '#/ui/dates/TimeField';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { ReadOnly } from '#/ui/form/ReadOnly';
import { useForm } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { TryAgainBar } from '#/ui/page/states';
import { StoredRecord } from '#/ui/page/StoredRecord';
import {
  completionOf,
  type CreateTaskParams,
  entryOf,
  newTask,
  statusOf,
  type TaskDetails,
  taskRules,
  taskValues,
  toFields,
} from './task';
import { useTaskDropdown } from './useTaskDropdown';

/** Creates a task, or edits one. */
export function CreateTask({ route, navigation }: ScreenProps<'CreateTask'>) {
  const params = route.params ?? {};
  const isEdit = isOne(params.isEditTask);
  const lists = useTaskDropdown();
  const details = useServerRecord<{ data?: TaskDetails | null }>(
    'taskManagementGetTaskDetails',
    { task_id: asText(params.taskId) },
    { when: isEdit },
  );

  function handleGoBack() {
    params.onGoBack?.();
    navigation.goBack();
  }

  const formOf = (task: TaskDetails) => <TaskForm {...{ params, task, lists }} onSaved={handleGoBack} />;
  if (!isEdit) return formOf(newTask);
  return (
    <StoredRecord from={details} record={details.reply?.data}>
      {formOf}
    </StoredRecord>
  );
}

type FormProps = {
  params: CreateTaskParams;
  task: TaskDetails;
  lists: ReturnType<typeof useTaskDropdown>;
  onSaved: () => void;
};

function TaskForm({ params, task, lists, onSaved }: FormProps) {
  const form = useForm(taskValues(task), taskRules);
  const status = taskStatuses.find(({ code }) => code === statusOf(params));

  const entry = (name: 'taskFor' | 'assignTo' | 'unit' | 'category') => ({
    value: form.values[name].id,
    shown: form.values[name].text,
    error: form.errors[name],
    onChange: (_: string, choice: Choice) => form.set[name](entryOf(choice)),
  });
  const listed = (name: 'taskFor' | 'assignTo' | 'category', label: string) => (
    <ChoiceField
      label={label}
      title={label}
      required
      choices={listOf(lists.reply?.[name])}
      from={lists}
      alwaysSearchable={name === 'taskFor'}
      {...entry(name)}
    />
  );

  async function save() {
    const values = form.check();
    if (!values) return toast('please enter important fields');
    const outcome = await send('taskManagementCreateTask', toFields(params, values));
    if (tell(outcome, { ok: null, failed: messageOf(outcome) ?? 'Failed to create Task' })) onSaved();
  }

  return (
    <Screen footer={<Button title={t(isOne(params.isEditTask) ? 'submit' : 'create')} onPress={save} />}>
      {lists.problem ? <TryAgainBar problem={lists.problem} onPress={lists.reload} /> : null}
      <Card style={styles.fields}>
        {listed('taskFor', 'Task For')}
        {listed('assignTo', 'Assign To')}
        <DateTimeField label="Start Date-Time" required {...form.choice('start')} />
        <DurationFields form={form} required unit={{ label: 'Duration Type', ...entry('unit') }} />
        {listed('category', 'Task Category')}
        <ReadOnly>
          <FloatingTextInput label="Status" inputValue={status?.label} />
        </ReadOnly>
        <FloatingTextInput label="Task Description" multiline {...form.text('description')} />
        <CompletionFields comments={form.values.comments} completion={completionOf(form.values)} />
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({ fields: { gap: 8 } });
