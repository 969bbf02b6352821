import { listOf } from '#/core/api/listOf';
import { dateRange, type FilterGroup } from '#/ui/filters/groups';
import type { FilterLists } from './counts';

/**
 * What the numbers are narrowed to: a text for each, "" for what isn't set.
 * The order is the one in which they are sent.
 */
export const noFilters = {
  para_project_type_id: '',
  created_by: '',
  branch_id: '',
  customer_type: '',
  scheme_id: '',
  date_range_id: '',
  start_date: '',
  end_date: '',
};
export type DashboardFilters = typeof noFilters;

export const filterGroups = (lists: FilterLists = {}): FilterGroup<keyof DashboardFilters>[] => [
  { key: 'para_project_type_id', label: 'Project Type', choices: listOf(lists.TypesOfProjects) },
  { key: 'created_by', label: 'Co-Worker', choices: listOf(lists.coworkerlist) },
  { key: 'branch_id', label: 'Branch', choices: listOf(lists.branchlist) },
  { key: 'customer_type', label: 'Category', choices: listOf(lists.categoryTypeList) },
  { key: 'scheme_id', label: 'Scheme', choices: listOf(lists.schemeList) },
  ...dateRange({ range: 'date_range_id', from: 'start_date', to: 'end_date' }, listOf(lists.dateRange)),
];
