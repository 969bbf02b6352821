import type { Examples } from './Examples';

export const monitoring = {} satisfies Examples;
