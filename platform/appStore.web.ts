// A browser always runs the newest version.
export const appStore = { knownBy: 'nobody', page: 'ANDROID_APP_URL' } as const;
