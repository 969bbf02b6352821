import { Platform } from 'react-native';

type AppStore = {
  /** Who knows whether this version may still run: the server by its flag, the store, or nobody. */
  knownBy: 'flag' | 'store' | 'nobody';
  /** The setting that holds the address of the app's page. */
  page: 'ANDROID_APP_URL' | 'IOS_APP_URL';
};

export const appStore: AppStore =
  Platform.OS === 'ios' ? { knownBy: 'store', page: 'IOS_APP_URL' } : { knownBy: 'flag', page: 'ANDROID_APP_URL' };
