import type { en } from './en';

export const hin: Partial<typeof en> = {
  TagLine: 'सोलर का सारा काम एक ही जगह',
};
