import { log } from '#/core/log';
import { onceMainIsOpen, push } from '#/core/navigation/navigation';
import { askToNotify, launchingPush, onPush, onPushOpened, type PushMessage } from '#/platform/push';
import { type PushPayload, pushTarget } from './routing';

export async function requestNotificationPermission() {
  try {
    await askToNotify();
  } catch {
    log('the permission to notify could not be asked for');
  }
}

/**
 * Opens the screen that a message is about, on top of whatever is open, so that Back returns to it.
 * While the app is still starting, the message waits for the main screen.
 */
export function handleNotificationNavigation(payload: PushPayload) {
  const target = pushTarget(payload);
  if (!target) return log(`no screen for notification ${payload.notification_type}`);
  onceMainIsOpen(() => push(target.screen, target.params as never));
}

/** Listens for messages and gives the function that stops it. */
export function setupPushNotificationListeners() {
  const route = (message: PushMessage | null) => {
    if (message?.data) handleNotificationNavigation(message.data as PushPayload);
  };
  const stops = [onPush(route), onPushOpened(route)];
  launchingPush().then(route, () => log('the launching notification could not be read'));
  return () => stops.forEach(stop => stop());
}
