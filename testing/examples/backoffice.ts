import type { Examples } from './Examples';

export const backoffice = {} satisfies Examples;
