import { BackHandler } from 'react-native';

/** Called at a press of Back, the latest added first; one that returns true has taken the press. */
export function onBackPress(handler: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
