/*
 * Holds the blank state of the follow-up filters and turns the server's lists into the groups from
 * which they are chosen. `FollowUpFilters` takes its keys from `noFilters`, so a group can't be
 * keyed by a field that the blank state lacks.
 */
import { listOf, type ServerList } from '#/core/api/listOf';
import type { Choice } from '#/ui/choices/choices';
import { dateRange, type FilterGroup } from '#/ui/filters/groups';

/** The names are those of the list's request, in its order. */
export const noFilters = {
  followup_for: '',
  category: '',
  branch_id: '',
  coworker_id: '',
  status: '',
  followup_time: '',
  from_date: '',
  to_date: '',
};
export type FollowUpFilters = typeof noFilters;

export type FollowUpFilterLists = Partial<
  Record<
    'statusArr' | 'followupArr' | 'Lead_Enquiry_category' | 'coworkerlist' | 'branchArr' | 'Daterange',
    ServerList<Choice>
  >
>;

/**
 * With `lists` undefined, each `listOf` receives undefined, and the five fixed groups still stand
 * in this order before those that `dateRange` adds.
 */
export const filterGroups = (lists?: FollowUpFilterLists): FilterGroup<keyof FollowUpFilters>[] => [
  { key: 'status', label: 'Follow-Up Status', choices: listOf(lists?.statusArr) },
  { key: 'followup_for', label: 'Follow-Up For', choices: listOf(lists?.followupArr) },
  { key: 'category', label: 'Follow-Up Category', choices: listOf(lists?.Lead_Enquiry_category) },
  { key: 'coworker_id', label: 'Co Worker', choices: listOf(lists?.coworkerlist) },
  { key: 'branch_id', label: 'Branch', choices: listOf(lists?.branchArr) },
  ...dateRange({ range: 'followup_time', from: 'from_date', to: 'to_date' }, listOf(lists?.Daterange)),
];
