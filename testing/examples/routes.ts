import type { Examples } from './Examples';

export const routes = {} satisfies Examples;
