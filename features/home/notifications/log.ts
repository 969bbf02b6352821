import type { Choice } from '#/ui/choices/choices';
import type { IconName } from '#/ui/controls/Icon';

/** A message that was sent to the user. */
export type NotificationLogEntry = {
  title: string;
  body: string;
  created: string;
  is_read: number;
  notification_type: string | number;
  /** The project that it is about, or "". */
  project_id?: string | number | null;
};

export const CUSTOM_RANGE = '4';

export const dateRanges: Choice[] = [
  { id: '5', text: 'All' },
  { id: '1', text: 'Today' },
  { id: '2', text: 'Yesterday' },
  { id: '3', text: 'Last 7 days' },
  { id: CUSTOM_RANGE, text: 'Custom Range' },
];

export const notificationTypes: { id: string; name: string; icon: IconName }[] = [
  { id: '1', name: 'Project', icon: 'solar-power-variant-outline' },
  { id: '2', name: 'Enquiry', icon: 'text-box-plus-outline' },
  { id: '3', name: 'Leads', icon: 'account-group-outline' },
];

/** What the log is narrowed to, in the order in which it is sent. */
export const everything = { notification_type: '', date_range_id: '5', start_date: '', end_date: '' };
export type LogFilters = typeof everything;

/** The entries that hold the searched words, in any case. */
export function matching(entries: NotificationLogEntry[], search: string) {
  const wanted = search.trim().toLowerCase();
  return wanted ? entries.filter(({ title, body }) => [title, body].join(' ').toLowerCase().includes(wanted)) : entries;
}
