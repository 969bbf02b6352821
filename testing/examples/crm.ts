import type { Examples } from './Examples';

export const crm = {} satisfies Examples;
