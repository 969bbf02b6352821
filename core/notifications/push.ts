import { log } from '#/core/log';
import { onceMainIsOpen, open } from '#/core/navigation/navigation';
import { store } from '#/core/store/store';
import { sinceLoading } from '#/core/store/whileLoading';
import { askToNotify, launchingPush, onPush, onPushOpened, type PushMessage } from '#/platform/push';
import { type PushPayload, pushTarget } from './routing';

export async function requestNotificationPermission() {
  try {
    await askToNotify();
  } catch {
    log('the permission to notify could not be asked for');
  }
}

const CALM = 400; // milliseconds in which a form closes after its save, or sends its next file

let stopWaiting = () => {};

/** Runs when the loading overlay has been gone for a moment: a save may take several calls. The newest waits alone. */
function onceNothingIsSaved(work: () => void) {
  stopWaiting();
  const isSaving = () => store.getState().loading.isLoading;
  if (!isSaving() && sinceLoading() >= CALM) return work();
  let timer: ReturnType<typeof setTimeout> | undefined;
  function wait() {
    clearTimeout(timer);
    if (isSaving()) return;
    timer = setTimeout(() => {
      stopWaiting();
      work();
    }, CALM);
  }
  const unsubscribe = store.subscribe(wait);
  wait();
  stopWaiting = () => {
    clearTimeout(timer);
    unsubscribe();
  };
}

/**
 * Opens the screen that a message is about, on top of whatever is open, so that Back returns to it. The message waits
 * while the app is still starting, and during a save, which ends by closing the screen on top.
 */
export function handleNotificationNavigation(payload: PushPayload) {
  const target = () => pushTarget(payload, store.getState().user.user); // at the start the user is not known yet
  if (!target()) return log(`no screen for notification ${payload.notification_type}`);
  onceMainIsOpen(() => onceNothingIsSaved(() => open(target()!)));
}

/** Listens for messages and gives the function that stops it. */
export function setupPushNotificationListeners() {
  const route = (message: PushMessage | null) => {
    if (message?.data) handleNotificationNavigation(message.data as PushPayload);
  };
  const stops = [onPush(route), onPushOpened(route), () => stopWaiting()];
  launchingPush().then(route, () => log('the launching notification could not be read'));
  return () => stops.forEach(stop => stop());
}
