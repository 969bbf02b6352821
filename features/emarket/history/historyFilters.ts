import type { ServerList } from '#/core/api/listOf';
import { type Choice, sameId } from '#/ui/choices/choices';

/** The chips, under the names of their lists in the server's filter data. */
export const chips = [
  { key: 'category', name: 'Category', field: 'category_id' },
  { key: 'status', name: 'Status', field: 'status' },
  { key: 'users', name: 'User', field: 'created_by' },
  { key: 'dateRange', name: 'Date Range', field: 'date_range_id' },
] as const;

export type ChipKey = (typeof chips)[number]['key'];
export type FilterData = { [Key in ChipKey]?: ServerList<Choice> };

/** Both days as DD/MM/YYYY. */
export type CustomRange = { start_date: string; end_date: string };

export type EnquiryHistoryFilters = { [Key in ChipKey]?: Choice } & { custom?: CustomRange };

const CUSTOM_RANGE = 7;

export const isCustomRange = (key: ChipKey, choice: Choice | undefined) =>
  key === 'dateRange' && sameId(choice?.id, CUSTOM_RANGE);

/** The filters with one chip chosen or cleared. Any other date range ends the custom one. */
export const withChoice = (filters: EnquiryHistoryFilters, key: ChipKey, choice?: Choice): EnquiryHistoryFilters => ({
  ...filters,
  [key]: choice,
  custom: key !== 'dateRange' || isCustomRange(key, choice) ? filters.custom : undefined,
});

/** The request fields of what is chosen. The custom range counts only once it has its days. */
export function toFields(filters: EnquiryHistoryFilters) {
  const chosen = chips.filter(({ key }) => filters[key] && (filters.custom || !isCustomRange(key, filters[key])));
  return {
    ...Object.fromEntries(chosen.map(({ key, field }) => [field, String(filters[key]!.id)])),
    ...filters.custom,
  };
}
