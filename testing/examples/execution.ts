import type { Examples } from './Examples';

export const execution = {} satisfies Examples;
