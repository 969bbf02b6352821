import { useState } from 'react';
import { usePagedList } from '#/core/api/usePagedList';
import { everything, type LogFilters, type NotificationLogEntry } from './log';

/** The log, and what it is narrowed to. A range of dates that is still being chosen changes nothing in the list. */
export function useNotificationLog() {
  const [{ chosen, asked, round }, setLog] = useState({ chosen: everything, asked: everything, round: 1 });
  const list = usePagedList<NotificationLogEntry>('notifications', page => ({ page, ...asked }), {
    round,
  });
  return {
    list,
    chosen,
    choose: (changes: Partial<LogFilters>) => setLog(log => ({ ...log, chosen: { ...log.chosen, ...changes } })),
    /** Starts again at page 1 with everything that is chosen by now. */
    restart: (changes?: Partial<LogFilters>) =>
      setLog(log => {
        const now = { ...log.chosen, ...changes };
        return { chosen: now, asked: now, round: log.round + 1 };
      }),
  };
}
