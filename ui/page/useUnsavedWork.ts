import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { confirm } from '#/core/dialogs';
import { onBackPress } from '#/platform/backButton';

/** The question itself, for a screen that also loses its work in another way, such as a change of tab. */
export const agreesToLeave = () =>
  confirm({
    title: 'Leave without submitting?',
    text: 'What you have entered here will be lost.',
    no: 'Stay',
    yes: 'Leave',
    danger: true,
  });

let menuPageHoldsWork = false;

/** For the side menu, before it ends the page on show. */
export const mayLeaveMenuPage = async () => !menuPageHoldsWork || agreesToLeave();

/**
 * Asks before the screen closes over work that is stored nowhere yet, for forms that take long to fill in.
 * Gives the way to close it without the question, once the work is stored: back, or as it is told,
 * such as `close(() => replace('ThankYou'))`.
 */
export function useUnsavedWork(unsaved: boolean) {
  const navigation = useNavigation();
  const [stored, setStored] = useState<{ leave: () => void }>();

  const asks = unsaved && !stored;
  const inMenu = navigation.getState()?.type === 'drawer';

  usePreventRemove(asks && !inMenu, async ({ data }) => {
    if (await agreesToLeave()) navigation.dispatch(data.action);
  });

  // A page of the side menu is never removed: it ends when another is chosen, or by Back.
  useEffect(() => {
    if (!asks || !inMenu) return;
    menuPageHoldsWork = true;
    const stop = onBackPress(() => {
      if (!navigation.isFocused()) return false;
      void agreesToLeave().then(agreed => agreed && navigation.goBack());
      return true;
    });
    return () => {
      menuPageHoldsWork = false;
      stop();
    };
  }, [asks, inMenu, navigation]);

  useEffect(() => {
    stored?.leave();
  }, [stored]);

  return (leave: () => void = () => navigation.goBack()) => setStored({ leave });
}
