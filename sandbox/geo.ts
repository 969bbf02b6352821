import type { Service } from './engine/backend';

export const geo: Service = () => undefined;
