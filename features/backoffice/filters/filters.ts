import { listOf } from '#/core/api/listOf';
import { dateRange, type FilterGroup } from '#/ui/filters/groups';
import type { Lists } from '../replies';

export const noPeriod = { time: '', from_date: '', to_date: '' };
export const noPreEnquiryFilters = { status: '', user: '', ...noPeriod };
export const noEnquiryFilters = { category: '', ...noPreEnquiryFilters };

export type BackOfficeDashboardFilters = typeof noPeriod;
export type PreEnquiryFilters = typeof noPreEnquiryFilters;
export type BackOfficeEnquiryFilters = typeof noEnquiryFilters;

export type EnquiryFilterLists = Lists<
  'enquiry_category' | 'enquiry_filter_status' | 'pre_enquiry_status_list' | 'created_by_list' | 'date_filter'
>;

type Picker = {
  key: keyof BackOfficeEnquiryFilters;
  label: string;
  list: keyof EnquiryFilterLists;
  alwaysSearchable?: boolean;
};

const creator: Picker = { key: 'user', label: 'Select User', list: 'created_by_list' };

/** What each filter offers above the date range, and whether its last day must follow its first. */
const filterScreens = {
  FilterDashboard: { pickers: [], ordered: false },
  FilterPreEnquiryScreen: {
    pickers: [{ key: 'status', label: 'Status', list: 'pre_enquiry_status_list' }, creator],
    ordered: true,
  },
  FilterEnquiryScreen: {
    pickers: [
      { key: 'category', label: 'Category', list: 'enquiry_category' },
      { key: 'status', label: 'Status', list: 'enquiry_filter_status' },
      { ...creator, alwaysSearchable: true },
    ],
    ordered: true,
  },
} satisfies Record<string, { pickers: Picker[]; ordered: boolean }>;

export type FilterScreenName = keyof typeof filterScreens;

export function groupsOf(screen: FilterScreenName, lists: EnquiryFilterLists = {}): FilterGroup<Picker['key']>[] {
  const { pickers, ordered } = filterScreens[screen];
  return [
    ...pickers.map(({ list, ...picker }: Picker) => ({ ...picker, choices: listOf(lists[list]) })),
    ...dateRange<Picker['key']>({ range: 'time', from: 'from_date', to: 'to_date' }, listOf(lists.date_filter), {
      ordered,
    }),
  ];
}

/** What the requests of both lists end with. */
export const pageFields = ({ status, time, from_date, to_date }: PreEnquiryFilters, page: string) => ({
  status,
  date_range: time,
  from_date,
  to_date,
  page,
  per_page: '10',
});
