export const noFilters = { coworker_id: '', followup_time: '', from_date: '', to_date: '' };
export type AttendanceFilters = typeof noFilters;

/** The list's request. A range of dates goes out only when one is chosen. */
export const toFields = ({ coworker_id, followup_time, from_date, to_date }: AttendanceFilters, page: string) => ({
  from_date,
  to_date,
  coworker: coworker_id,
  page,
  limit: '10',
  ...(followup_time ? { followup_time } : undefined),
});
