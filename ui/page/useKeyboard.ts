import { useSyncExternalStore } from 'react';
import { Keyboard } from 'react-native';

function watchKeyboard(changed: () => void) {
  const listeners = [
    Keyboard.addListener('keyboardDidShow', changed),
    Keyboard.addListener('keyboardDidHide', changed),
  ];
  return () => listeners.forEach(listener => listener.remove());
}

// A browser's `Keyboard` never shows, and has no `metrics`.
const place = () => (Keyboard.isVisible() ? Keyboard.metrics() : undefined);

/** The keyboard's place on the display, while it shows. */
export const useKeyboard = () => useSyncExternalStore(watchKeyboard, place);
