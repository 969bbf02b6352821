import type { Examples } from './Examples';

export const emarket = {} satisfies Examples;
