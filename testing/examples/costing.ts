import type { Examples } from './Examples';

export const costing = {} satisfies Examples;
