import type { PushListener, PushMessage } from './push';

type Listen = (listener: PushListener) => () => void;

// A browser page gets no push messages.
export const pushToken = async () => '';
export const askToNotify = async () => {};
export const onPush: Listen = () => () => {};
export const onPushOpened: Listen = () => () => {};
export const launchingPush = async (): Promise<PushMessage | null> => null;
