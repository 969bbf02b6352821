import { listOf } from '#/core/api/listOf';
import type { ScreenProps } from '#/core/navigation/screens';
import { FilterForm } from '#/ui/filters/FilterForm';
import type { FilterGroup } from '#/ui/filters/groups';
import { useHandBack } from '#/ui/filters/useHandBack';
import type { TaskFilters } from './filters';
import { useTaskDropdown } from './useTaskDropdown';

/** Narrows the task list. */
export function FilterTaskList({ route }: ScreenProps<'FilterTaskList'>) {
  const { FILTERS, onGoBack } = route.params;
  const handBack = useHandBack(onGoBack);
  const lists = useTaskDropdown();
  const groups: FilterGroup<keyof TaskFilters>[] = [
    { key: 'status', label: 'Status', choices: listOf(lists.reply?.status) },
    { key: 'taskCategory', label: 'Category', choices: listOf(lists.reply?.category) },
    { key: 'assignUser', label: 'Select User', title: 'AssignUser', choices: listOf(lists.reply?.assignTo) },
    { key: 'toDate', label: 'From Date', kind: 'date' },
  ];

  return <FilterForm groups={groups} from={lists} filters={FILTERS} onDone={handBack} />;
}
