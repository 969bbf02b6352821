export const hin: Record<string, string> = {
  TagLine: 'सोलर का सारा काम एक ही जगह',
};
