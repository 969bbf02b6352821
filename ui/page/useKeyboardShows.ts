import { useSyncExternalStore } from 'react';
import { Keyboard } from 'react-native';

function watchKeyboard(changed: () => void) {
  const listeners = [
    Keyboard.addListener('keyboardDidShow', changed),
    Keyboard.addListener('keyboardDidHide', changed),
  ];
  return () => listeners.forEach(listener => listener.remove());
}

export const useKeyboardShows = () => useSyncExternalStore(watchKeyboard, () => Keyboard.isVisible());
