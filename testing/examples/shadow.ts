import type { Examples } from './Examples';

export const shadow = {} satisfies Examples;
