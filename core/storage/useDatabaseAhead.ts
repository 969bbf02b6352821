import { useEffect } from 'react';
import { openDatabase } from './database';

/**
 * For a screen from which work without a network begins. A browser fetches the database's code at its first use:
 * a save without a network would wait for it for ever.
 */
export function useDatabaseAhead(wanted = true) {
  useEffect(() => {
    if (wanted) openDatabase().catch(() => {}); // the save tries again, and tells
  }, [wanted]);
}
