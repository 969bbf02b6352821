import type { Examples } from './Examples';

export const survey = {} satisfies Examples;
