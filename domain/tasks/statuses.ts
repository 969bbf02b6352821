/** The six statuses: `label` is the app's word in menus, `text` the server's in records. */
export const taskStatuses = [
  { code: 1, label: 'Pending', text: 'Pending', color: '#ffa500' },
  { code: 2, label: 'InProcess', text: 'Inprocess', color: '#a52a2a' },
  { code: 3, label: 'Completed', text: 'Completed', color: '#008000' },
  { code: 4, label: 'Overdue', text: 'Over Due', color: '#ffc0cb' },
  { code: 5, label: 'Reassigned', text: 'Reassigned', color: '#ffa07a' },
  { code: 6, label: 'Cancelled', text: 'Cancelled', color: '#ff0000' },
] as const;

export type TaskStatus = (typeof taskStatuses)[number]['code'];

/** What every list's row of a task has, whatever else it holds. */
export type TaskRef = { id: string | number; status?: string | null };

/** The status that a record's text names, letter for letter. */
export const taskStatusOf = (text?: string | null) => taskStatuses.find(status => status.text === text);

/** The colour of a record's status text; white for an unknown one. */
export const handleColor = (text?: string | null) => taskStatusOf(text)?.color ?? '#ffffff';
