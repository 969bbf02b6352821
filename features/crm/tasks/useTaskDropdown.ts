import { useServerRecord } from '#/core/api/useServerRecord';
import type { Choice } from '#/ui/choices/choices';

type TaskDropdown = Partial<Record<'taskFor' | 'assignTo' | 'category' | 'status', Choice[]>>;

/** What the task form and the task filter choose from. */
export const useTaskDropdown = () =>
  useServerRecord<TaskDropdown>('taskManagementTaskDropdown', { random: 'fxl1s' }, { isList: true });
