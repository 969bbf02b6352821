export const noFilters = { route_name: '', created_by: '', route_date: '', status: '', from_date: '', to_date: '' };
export type RouteFilters = typeof noFilters;

/** The list's request. The name comes from the search box, not from the filters. */
export const toFields = (filters: RouteFilters, search: string, page: string) => ({
  route_name: search,
  length: '10',
  page,
  created_by: filters.created_by,
  route_date: filters.route_date,
  status: filters.status,
  from_date: filters.from_date,
  to_date: filters.to_date,
});
