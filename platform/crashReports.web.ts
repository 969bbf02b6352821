// The browser's own console has the errors.
export const crashReports = {
  async start() {},
  async describe(_name: string, _value: string) {},
  async record(error: Error) {
    reportError(error);
  },
  async identify(_userId: string) {},
};
