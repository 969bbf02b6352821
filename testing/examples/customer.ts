import type { Examples } from './Examples';

export const customer = {} satisfies Examples;
