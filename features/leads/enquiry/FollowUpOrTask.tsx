import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { listOf, type ServerList } from '#/core/api/listOf';
import { t } from '#/core/i18n/translate';
import type { EnquiryLists } from '#/domain/enquiries/useEnquiryLists';
import { FollowUpCard } from '#/domain/followUps/FollowUpCard';
import { openFollowUp } from '#/domain/followUps/followUpRecord';
import { calculateFutureDate } from '#/domain/tasks/completion';
import { CompletionFields } from '#/domain/tasks/CompletionFields';
import { DurationFields } from '#/domain/tasks/DurationFields';
import { TaskCard } from '#/domain/tasks/TaskCard';
import type { Choice } from '#/ui/choices/choices';
import { RadioChoice } from '#/ui/choices/RadioChoice';
import { DateTimeField } from '#/ui/dates/TimeField';
import { type FieldRow, Fields } from '#/ui/form/Fields';
import { ReadOnly } from '#/ui/form/ReadOnly';
import { Section } from '#/ui/page/Section';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { lettersAndDigits } from '../inputs';
import type { Enquiry, LeadForm, LeadFormState } from './values';

type Rows = FieldRow<LeadFormState>[];

const parts = [
  { id: 'followUp', text: 'Add Follow Up' },
  { id: 'task', text: 'Add Task' },
];

const sheet = (from: EnquiryLists, title: string, list: ServerList<Choice>) =>
  ({ input: 'choice', title, choices: listOf(list), from }) as const;

// The names and the number are the lead's own: a change here is one at the top of the form.
const followUpRows = (lists: EnquiryLists): Rows => [
  {
    name: 'followUpCategory',
    label: t('category'),
    ...sheet(lists, 'Follow Up Category', lists.reply?.followCategory),
  },
  { name: 'name', label: t('name'), filter: lettersAndDigits },
  { name: 'timeSlot', label: 'Time Slots', ...sheet(lists, 'Time Slots', lists.reply?.followScheduleTimeSlot) },
  { name: 'followUpDate', label: 'Select Date', input: 'date' },
  { name: 'mobile', label: t('mobileNumber'), input: 'mobile' },
];

const contactRows: Rows = [
  { name: 'name', label: 'Contact Name', filter: lettersAndDigits },
  { name: 'followUpRemarks', label: t('remarks'), input: 'notes' },
];

const whoseTask = (lists: EnquiryLists): Rows => [
  { name: 'taskCategory', label: 'Task Category', ...sheet(lists, 'Task Category', lists.reply?.taskCategory) },
  { name: 'assignee', label: 'Assign To', ...sheet(lists, 'Assign To', lists.reply?.taskAssignTo) },
];

const whatTask = (lists: EnquiryLists): Rows => [
  { name: 'taskStatus', label: 'Status', ...sheet(lists, 'Status', lists.reply?.taskStatus) },
  { name: 'taskDescription', label: 'Task Description', input: 'notes' },
];

type Props = {
  form: LeadForm;
  lists: EnquiryLists;
  /** The newest details of a stored lead, for its histories. */
  details?: Enquiry;
  mayEdit: boolean;
  mayDelete: boolean;
  onTaskChanged: () => void;
};

/** A follow-up or a task to go with the lead, above those that it has. Both are sent, whichever is in view. */
export function FollowUpOrTask({ form, lists, details, mayEdit, mayDelete, onTaskChanged }: Props) {
  const [part, setPart] = useState<string>();
  return (
    <Section title="Follow Up / Task Management" folds="closed">
      <ReadOnly when={false}>
        <RadioChoice choices={parts} value={part} onChange={setPart} />
      </ReadOnly>
      {part === 'followUp' && (
        <>
          <Fields form={form} rows={followUpRows(lists)} />
          <Fields form={form} rows={contactRows} />
          <History title="Follow Up History">
            {listOf(details?.followup_list).map(followUp => (
              <FollowUpCard
                key={followUp.id}
                followUp={followUp}
                footnote={followUp.activity_at}
                onPress={() => openFollowUp(followUp)}
              />
            ))}
          </History>
        </>
      )}
      {part === 'task' && (
        <>
          <TaskFields form={form} lists={lists} />
          <History title="Task History">
            {listOf(details?.task_list).map(task => (
              <TaskCard
                key={task.id}
                task={task}
                title={task.task_connect_name}
                duration={task.duration}
                category={task.category}
                description={task.task_description}
                comments={task.user_comments}
                footnote={task.assign_user}
                date={task.task_date}
                mayEdit={mayEdit}
                mayDelete={mayDelete}
                onChanged={onTaskChanged}
                reloadsOnFocus
              />
            ))}
          </History>
        </>
      )}
    </Section>
  );
}

function TaskFields({ form, lists }: Pick<Props, 'form' | 'lists'>) {
  const { taskStart, duration, durationUnit } = form.values;
  return (
    <>
      <Fields form={form} rows={whoseTask(lists)} />
      <DateTimeField label="Start Date-Time" {...form.choice('taskStart')} />
      <DurationFields form={form} unit={{ label: 'Hours', ...form.choice('durationUnit') }} />
      <Fields form={form} rows={whatTask(lists)} />
      <CompletionFields completion={calculateFutureDate(taskStart, duration, durationUnit)} />
    </>
  );
}

function History({ title, children }: { title: string; children: ReactNode[] }) {
  if (!children.length) return null;
  return (
    <View style={styles.history}>
      <Text style={CommonStyles.regularBold}>{title}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ history: { gap: 10, paddingTop: 8 } });
