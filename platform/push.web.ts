import type { PushListener, PushMessage } from './push';

// A browser page gets no push messages.
export const pushToken = async () => '';
export const askToNotify = async () => {};
export const onPush = (_: PushListener) => () => {};
export const onPushOpened = (_: PushListener) => () => {};
export const launchingPush = async (): Promise<PushMessage | null> => null;
