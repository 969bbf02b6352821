import { isOne } from '#/core/api/flags';
import { listOf, type ServerList } from '#/core/api/listOf';
import type { Id } from '#/core/values/Id';
import { decimal } from '#/core/values/inputFilters';
import { type Choice, choicesFrom } from '#/ui/choices/choices';
import type { FilterGroup } from '#/ui/filters/groups';

export const noFilters = {
  projectType: '',
  coWorker: '',
  assignTo: '',
  status: '',
  category: '',
  priority: '',
  followUp: '',
  minCapacity: '',
  maxCapacity: '',
};
export type EnquiryFilters = typeof noFilters;

/** The request of the list, and of its workbook. */
export const toFields = (search: string, page: string, filters: EnquiryFilters) => ({
  search_keyword: search,
  page,
  project_type: filters.projectType,
  assigned_to: filters.coWorker,
  ...(filters.assignTo !== '' && { assignOrNot: filters.assignTo }),
  status: filters.status,
  category_id: filters.category,
  priority: filters.priority,
  follow_up: filters.followUp,
  min_capacity_kw: filters.minCapacity,
  max_capacity_kw: filters.maxCapacity,
});

type ListName = 'project_type' | 'enquiry_assign_to' | 'status_list' | 'category_list' | 'Priority' | 'followup_list';
export type EnquiryFilterLists = Partial<Record<ListName, ServerList<Choice>>> & {
  is_admin?: unknown;
  displaypriority?: unknown;
  co_workers?: ServerList<{ customer_id: Id; name: string }>;
};

const capacity = { kind: 'text', keyboard: 'numeric', filter: decimal({ places: Infinity }) } as const;

const whenReversed = (warning: string) => (filters: EnquiryFilters) =>
  parseFloat(filters.minCapacity) > parseFloat(filters.maxCapacity) ? warning : undefined;

export const filterGroups = (lists?: EnquiryFilterLists): FilterGroup<keyof EnquiryFilters>[] => [
  {
    key: 'coWorker',
    label: 'Co-Worker',
    choices: choicesFrom(lists?.co_workers, 'customer_id', 'name'),
    shown: () => isOne(lists?.is_admin),
  },
  { key: 'assignTo', label: 'Assign To', choices: listOf(lists?.enquiry_assign_to) },
  { key: 'status', label: 'Status', choices: listOf(lists?.status_list) },
  { key: 'category', label: 'Category', choices: listOf(lists?.category_list) },
  { key: 'priority', label: 'Priority', choices: listOf(lists?.Priority), shown: () => isOne(lists?.displaypriority) },
  { key: 'followUp', label: 'Follow Up', choices: listOf(lists?.followup_list) },
  { key: 'projectType', label: 'Project Type', choices: listOf(lists?.project_type) },
  { key: 'minCapacity', label: 'Min Capacity(kW)', ...capacity, warning: whenReversed('Greater than the maximum') },
  { key: 'maxCapacity', label: 'Max Capacity(kW)', ...capacity, warning: whenReversed('Less than the minimum') },
];
