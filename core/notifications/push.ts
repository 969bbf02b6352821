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
let lookAgain = () => {};
let holds = 0;

/** Keeps messages waiting until the function that it gives is called. */
export function holdMessages() {
  holds++;
  lookAgain();
  return () => {
    holds--;
    lookAgain();
  };
}

/** Runs when the loading overlay and every hold have been gone for a moment. The newest waits alone. */
function onceAllIsCalm(work: () => void) {
  stopWaiting();
  const isBusy = () => holds > 0 || store.getState().loading.isLoading;
  if (!isBusy() && sinceLoading() >= CALM) return work();
  let timer: ReturnType<typeof setTimeout> | undefined;
  function wait() {
    clearTimeout(timer);
    if (isBusy()) return;
    timer = setTimeout(() => {
      stopWaiting();
      work();
    }, CALM);
  }
  const unsubscribe = store.subscribe(wait);
  lookAgain = wait;
  wait();
  stopWaiting = () => {
    clearTimeout(timer);
    unsubscribe();
    lookAgain = () => {};
  };
}

/**
 * Opens the screen that a message is about, on top of whatever is open, so that Back returns to it. The message waits
 * while the app is still starting, while a sheet, a dialog or the side menu is open, and during a save, which ends by
 * closing the screen on top.
 */
export function handleNotificationNavigation(payload: PushPayload) {
  const target = () => pushTarget(payload, store.getState().user.user); // at the start the user is not known yet
  if (!target()) return log(`no screen for notification ${payload.notification_type}`);
  onceMainIsOpen(() => onceAllIsCalm(() => open(target()!)));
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
