import { createContext, use } from 'react';
import { type Holders, useHolding } from './holders';

/** Given by `Loaded` to a form that has opened empty, and would start again if a stored record turned up. */
export const EntriesContext = createContext<Holders | undefined>(undefined);

/** Says there whether the user has entered anything. */
export const useEntries = (entered: boolean) => useHolding(use(EntriesContext), entered);
