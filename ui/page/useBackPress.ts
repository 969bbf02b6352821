import { useEffect } from 'react';
import { useStable } from '#/core/api/useStable';
import { holdMessages } from '#/core/notifications/push';
import { onBackPress } from '#/platform/backButton';

/**
 * Takes the presses of Back while something is open. What opened last hears them first. Push messages wait meanwhile:
 * what is open would cover their screen, or take its Back.
 */
export function useBackPress(isOpen: boolean, onPress: () => void) {
  const press = useStable(onPress);
  useEffect(() => {
    if (!isOpen) return;
    return onBackPress(() => {
      press();
      return true;
    });
  }, [isOpen, press]);
  useEffect(() => (isOpen ? holdMessages() : undefined), [isOpen]);
}
