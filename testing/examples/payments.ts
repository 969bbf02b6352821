import type { Examples } from './Examples';

export const payments = {} satisfies Examples;
