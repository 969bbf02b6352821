import { tasks, taskStatuses } from '../data/staff/tasks';
import { type Answers, ok, refused } from '../engine/answers';
import { byId, remove } from '../engine/table';

const NO_TASK = 'Task not found.';

export const tasksAnswers: Answers = {
  taskManagementStatusChange: ({ fields, db }) => {
    const task = byId(tasks.of(db), fields.task_id);
    const status = byId(taskStatuses, fields.status_val);
    if (!task) return refused(NO_TASK);
    if (!status) return refused('Please select a status.');
    task.statusId = status.id;
    return ok({ msg: 'Task status changed.' });
  },
  taskManagementDeleteTask: ({ fields, db }) =>
    remove(tasks.of(db), byId(tasks.of(db), fields.task_id)) ? ok({ msg: 'Task deleted.' }) : refused(NO_TASK),
};
