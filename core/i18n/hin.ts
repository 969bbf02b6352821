import type { en } from './en';

export const hin: Partial<typeof en> = {
  TagLine: 'आपका सोलर काम एक ऐप में',
};
