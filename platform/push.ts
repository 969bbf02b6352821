import { getApps } from '@react-native-firebase/app';
import {
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
} from '@react-native-firebase/messaging';
import { PermissionsAndroid, Platform } from 'react-native';

export type PushMessage = { data?: Record<string, unknown> };
export type PushListener = (message: PushMessage) => void;

// A build without the push service's own file has no service to ask.
const messaging = () => (getApps().length ? getMessaging() : null);

/** The device's push address, or "" when there is none. The server knows those of Android only. */
export async function pushToken() {
  const service = Platform.OS === 'android' && messaging();
  return service ? getToken(service) : '';
}

export async function askToNotify() {
  if (Platform.OS === 'android') await PermissionsAndroid.request('android.permission.POST_NOTIFICATIONS');
}

/** Messages that arrive while the app is on screen. */
export function onPush(listener: PushListener) {
  const service = messaging();
  return service ? onMessage(service, async message => listener(message)) : () => {};
}

/** Notifications tapped while the app is in the background. */
export function onPushOpened(listener: PushListener) {
  const service = messaging();
  return service ? onNotificationOpenedApp(service, listener) : () => {};
}

/** The notification whose tap started the app. */
export async function launchingPush(): Promise<PushMessage | null> {
  const service = messaging();
  return service && getInitialNotification(service);
}
