import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { createContext, type ReactNode, useEffect, useState } from 'react';
import { confirm } from '#/core/dialogs';
import { onBackPress } from '#/platform/backButton';
import { type Holders, noHolders } from './holders';

/** The question itself, for work that is also lost in another way, such as by closing a sheet. */
export const agreesToLeave = () =>
  confirm({
    title: 'Leave without submitting?',
    text: 'What you have entered here will be lost.',
    no: 'Stay',
    yes: 'Leave',
    danger: true,
  });

/** Asks it only when there is such work. */
export const mayLeave = async (holders: Holders | undefined) => !holders?.get().length || agreesToLeave();

let menuPageHoldsWork = false;

/** Before the side menu's page is ended: the user's answer, or nothing when there is no need to ask. */
export const askToLeaveMenuPage = () => (menuPageHoldsWork ? agreesToLeave() : undefined);

type Guard = { holders: Holders; close: (leave?: () => void) => void };

export const GuardContext = createContext<Guard | undefined>(undefined);

/** Lies around every screen, and asks once before it closes while any of its pieces holds unsaved work. */
export function LeaveGuard({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  const [closing, setClosing] = useState<{ leave: () => void }>();
  const [guard] = useState<Guard>(() => {
    const holders = noHolders();
    function close(leave: () => void = () => navigation.goBack()) {
      holders.set([]);
      setClosing({ leave });
    }
    return { holders, close };
  });
  const held = guard.holders.useValue().length > 0;

  // One drawing later, when the question is gone.
  useEffect(() => {
    closing?.leave();
  }, [closing]);

  return (
    <GuardContext value={guard}>
      {children}
      {held && (navigation.getState()?.type === 'drawer' ? <AskInMenu /> : <AskOnStack holders={guard.holders} />)}
    </GuardContext>
  );
}

function AskOnStack({ holders }: { holders: Holders }) {
  const navigation = useNavigation();
  usePreventRemove(true, async ({ data }) => {
    if (await mayLeave(holders)) navigation.dispatch(data.action);
  });
  return null;
}

// A page of the side menu is never removed: it ends when another is chosen, or by Back.
function AskInMenu() {
  const navigation = useNavigation();
  useEffect(() => {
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
  }, [navigation]);
  return null;
}
