import { isOne } from '#/core/api/flags';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { calculateFutureDate, durationTypes } from '#/domain/tasks/completion';
import type { TaskStatus } from '#/domain/tasks/statuses';
import type { Choice } from '#/ui/choices/choices';
import { required, type Rules } from '#/ui/form/useForm';

export type CreateTaskParams = {
  isEditTask?: 0 | 1;
  taskId?: Id;
  /** The status that an edit keeps: the task's details don't name it. */
  taskStatus?: TaskStatus;
  /** Called after a save. */
  onGoBack?: () => void;
};

type ChoiceName = 'task_for' | 'assign_user' | 'task_category' | 'duration_type';
type TextName = 'duration' | 'task_description' | 'task_date' | 'user_comments';
export type TaskDetails = Partial<Record<ChoiceName, Choice | null> & Record<TextName, string | number | null>>;

export const newTask: TaskDetails = { duration_type: durationTypes[0] };

/** A choice keeps its text, so that a stored one shows without its list. */
export const entryOf = (choice?: Choice | null) => ({ id: asText(choice?.id), text: asText(choice?.text) });

export const taskValues = (task: TaskDetails) => ({
  taskFor: entryOf(task.task_for),
  assignTo: entryOf(task.assign_user),
  start: asText(task.task_date),
  duration: asText(task.duration),
  unit: entryOf(task.duration_type),
  category: entryOf(task.task_category),
  description: asText(task.task_description),
  comments: asText(task.user_comments),
});
type TaskValues = ReturnType<typeof taskValues>;

export const taskRules: Rules<TaskValues> = {
  taskFor: ({ text }) => !text && 'Please select Task For',
  assignTo: ({ text }) => !text && 'Please select Assign To',
  start: required('Please select Start Date-Time'),
  duration: text =>
    required('Please enter Duration')(text) || (/\D/.test(text.trim()) && 'Duration should be a number'),
  category: ({ text }) => !text && 'Please select Task Category',
};

export const completionOf = ({ start, duration, unit }: TaskValues) => calculateFutureDate(start, duration, unit.id);

/** A new task is pending. An edited one keeps its status, which the server holds when none is named. */
export const statusOf = ({ isEditTask, taskStatus }: CreateTaskParams) => (isOne(isEditTask) ? taskStatus : 1);

export function toFields(params: CreateTaskParams, values: TaskValues) {
  const status = statusOf(params);
  return {
    ...(status && { status_val: String(status) }),
    project_id: values.taskFor.id,
    task_category: values.category.id,
    task_date: values.start,
    duration: values.duration,
    duration_type: values.unit.id,
    assign_user: values.assignTo.id,
    task_description: values.description,
    user_comments: values.comments,
    task_compilation_date: completionOf(values),
    ...(isOne(params.isEditTask) && { task_id: asText(params.taskId) }),
  };
}
