import { getApps } from '@react-native-firebase/app';
import {
  getCrashlytics,
  recordError,
  setAttribute,
  setCrashlyticsCollectionEnabled,
  setUserId,
} from '@react-native-firebase/crashlytics';

// A build without the service's own file sends no reports.
const service = () => (getApps().length ? getCrashlytics() : null);

export const crashReports = {
  async start() {
    const reports = service();
    if (reports) await setCrashlyticsCollectionEnabled(reports, true);
  },
  async describe(name: string, value: string) {
    const reports = service();
    if (reports) await setAttribute(reports, name, value);
  },
  async record(error: Error) {
    const reports = service();
    if (reports) recordError(reports, error);
  },
  async identify(userId: string) {
    const reports = service();
    if (reports) await setUserId(reports, userId);
  },
};
