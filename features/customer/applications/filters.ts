import { isOne } from '#/core/api/flags';
import { listOf, type ServerList } from '#/core/api/listOf';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import type { Choice } from '#/ui/choices/choices';
import type { FilterGroup } from '#/ui/filters/groups';

const noFilters = {
  projectType: '',
  coWorker: '',
  category: '',
  scheme: '',
  branch: '',
  from_date: '',
  to_date: '',
  status: '',
  npStatus: '',
  portal: '',
};
export type ApplicationFilters = typeof noFilters;

const STATE_PORTAL = '1';
const NATIONAL_PORTAL = '2';

/** The filters with which a tile of the dashboard opens the list. Each portal has statuses of its own. */
export function presetFilters({ portalId, statusId }: { portalId?: number; statusId?: Id } = {}): ApplicationFilters {
  const portal = asText(portalId);
  if (portal === STATE_PORTAL) return { ...noFilters, portal, status: asText(statusId) };
  if (portal === NATIONAL_PORTAL) return { ...noFilters, portal, npStatus: asText(statusId) };
  return noFilters;
}

export const toFields = (filters: ApplicationFilters, consumer_no: string, page: string) => ({
  created_by: filters.coWorker,
  consumer_no,
  branch_id: filters.branch,
  scheme_id: filters.scheme,
  customer_type: filters.category,
  status: filters.status,
  np_status: filters.npStatus,
  from_date: filters.from_date,
  to_date: filters.to_date,
  page,
  para_project_type_id: filters.projectType,
  portal: filters.portal,
});

/** The groups that the server switches on. */
const switched = [
  { key: 'branch', label: 'Branch', list: 'branchlist', by: 'show_branch_dropdown' },
  { key: 'coWorker', label: 'Co-Worker', list: 'coworkerlist', by: 'show_coworker_dropdown' },
  { key: 'projectType', label: 'Project Type', list: 'projectType', by: 'show_projectTtype_dropdown' },
  { key: 'category', label: 'Category', list: 'customertype', by: 'show_customertype_dropdown' },
  { key: 'scheme', label: 'Scheme', list: 'scheme_list', by: 'show_scheme_dropdown' },
] as const;

type Switched = (typeof switched)[number];

export type ApplicationFilterLists = Partial<
  Record<'portalList' | 'application_status' | 'np_application_status' | Switched['list'], ServerList<Choice>> &
    Record<Switched['by'], number | string | null>
>;

export const filterGroups = (lists?: ApplicationFilterLists): FilterGroup<keyof ApplicationFilters>[] => [
  { key: 'portal', label: 'Select Portal', title: 'Portal', choices: listOf(lists?.portalList) },
  {
    key: 'status',
    label: 'Status',
    choices: listOf(lists?.application_status),
    shown: ({ portal }) => portal === STATE_PORTAL,
  },
  {
    key: 'npStatus',
    label: 'National Portal Status',
    choices: listOf(lists?.np_application_status),
    shown: ({ portal }) => portal === NATIONAL_PORTAL,
  },
  ...switched.map(({ key, label, list, by }) => ({
    key,
    label,
    choices: listOf(lists?.[list]),
    shown: () => isOne(lists?.[by]),
  })),
  { key: 'from_date', label: 'From Date', kind: 'date' },
  { key: 'to_date', label: 'To Date', kind: 'date' },
];
