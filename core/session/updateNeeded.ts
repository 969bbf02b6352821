import { storeLookup } from '#/core/api/client';
import { settings } from '#/core/config/settings';
import { openWebPage } from '#/core/navigation/links';
import { appStore } from '#/platform/appStore';
import { deviceFacts } from '#/platform/deviceFacts';

/** Whether a version is newer than the installed one, part by part as numbers. */
export function compareVersions(version: string, installed: string) {
  const parts = (text: string) => text.split('.').map(Number);
  const ours = parts(installed);
  for (const [place, part] of parts(version).entries()) {
    const other = ours[place] || 0;
    if (part > other) return true;
    if (part < other) return false;
  }
  return false;
}

type Found = { results?: { version?: string }[] };

/** Whether this installation is too old to run. Where the server doesn't say so by its flag, the app's store knows. */
export async function updateNeeded(flag: unknown) {
  if (appStore.knownBy === 'flag') return flag !== '1';
  if (appStore.knownBy === 'nobody') return false;
  try {
    const { appId, version } = await deviceFacts();
    const { data } = await storeLookup(appId);
    const newest = (data as Found | null)?.results?.[0]?.version;
    return newest !== undefined && compareVersions(newest, version);
  } catch {
    return false; // a store that doesn't answer keeps nobody from working
  }
}

export const updateTexts = {
  title: 'App Update',
  text: 'A new version of the app is available. Please update to continue using the app.',
};

export const openAppStore = () => void openWebPage(settings[appStore.page]);
