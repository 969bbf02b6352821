import { BackHandler } from 'react-native';

const handlers: (() => boolean)[] = [];

/** Called at a press of Back, the latest added first; one that returns true has taken the press. */
export function onBackPress(handler: () => boolean) {
  handlers.push(handler);
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => {
    subscription.remove();
    handlers.splice(handlers.indexOf(handler), 1);
  };
}

/** Hands on a press that only a modal layer has heard of. */
export const pressBack = () => [...handlers].reverse().some(handler => handler());
