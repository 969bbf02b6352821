import { type ReactNode, useLayoutEffect } from 'react';

type Navigation = { setOptions: (options: { headerRight: () => ReactNode }) => void };

/** Puts a screen's buttons at the right end of the stack's header. */
export function useHeaderRight(navigation: Navigation, buttons: ReactNode) {
  useLayoutEffect(() => navigation.setOptions({ headerRight: () => buttons }), [navigation, buttons]);
}
