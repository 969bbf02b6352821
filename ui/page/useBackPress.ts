import { useEffect, useEffectEvent } from 'react';
import { onBackPress } from '#/platform/backButton';

/** Takes the presses of Back while something is open. What opened last hears them first. */
export function useBackPress(isOpen: boolean, onPress: () => void) {
  const press = useEffectEvent(onPress);
  useEffect(() => {
    if (!isOpen) return;
    return onBackPress(() => {
      press();
      return true;
    });
  }, [isOpen]);
}
