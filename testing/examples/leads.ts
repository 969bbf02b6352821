import type { Examples } from './Examples';

export const leads = {} satisfies Examples;
