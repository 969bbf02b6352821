import { useEffect, useEffectEvent } from 'react';
import { holdMessages } from '#/core/notifications/push';
import { onBackPress } from '#/platform/backButton';

/**
 * Takes the presses of Back while something is open. What opened last hears them first. Push messages wait meanwhile:
 * what is open would cover their screen, or take its Back.
 */
export function useBackPress(isOpen: boolean, onPress: () => void) {
  const press = useEffectEvent(onPress);
  useEffect(() => {
    if (!isOpen) return;
    return onBackPress(() => {
      press();
      return true;
    });
  }, [isOpen]);
  useEffect(() => (isOpen ? holdMessages() : undefined), [isOpen]);
}
