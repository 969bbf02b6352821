import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { confirm } from '#/core/dialogs';

/** The question itself, for a screen that also loses its work in another way, such as a change of tab. */
export const agreesToLeave = () =>
  confirm({
    title: 'Leave without submitting?',
    text: 'What you have entered here will be lost.',
    no: 'Stay',
    yes: 'Leave',
    danger: true,
  });

/**
 * Asks before the screen closes over work that is stored nowhere yet, for forms that take long to fill in.
 * Gives the way to close it without the question, once the work is stored: back, or as it is told,
 * such as `close(() => replace('ThankYou'))`.
 */
export function useUnsavedWork(unsaved: boolean) {
  const navigation = useNavigation();
  const [stored, setStored] = useState<{ leave: () => void }>();

  usePreventRemove(unsaved && !stored, async ({ data }) => {
    if (await agreesToLeave()) navigation.dispatch(data.action);
  });

  useEffect(() => {
    stored?.leave();
  }, [stored]);

  return (leave: () => void = () => navigation.goBack()) => setStored({ leave });
}
