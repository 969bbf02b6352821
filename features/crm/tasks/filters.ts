export const noFilters = { status: '', taskCategory: '', assignUser: '', toDate: '' };
export type TaskFilters = typeof noFilters;

/** The list's request, which takes the day with slashes. */
export const toFields = (filters: TaskFilters, page: string) => ({
  status: filters.status,
  task_category: filters.taskCategory,
  assign_user: filters.assignUser,
  to_date: filters.toDate.replaceAll('-', '/'),
  page,
});
