import type { ReactNode } from 'react';

/** Stands in for the side menu's panel, whose animations don't run in tests: it is there while it is open. */
export function Drawer({
  open,
  renderDrawerContent,
  children,
}: {
  open: boolean;
  renderDrawerContent: () => ReactNode;
  children: ReactNode;
}) {
  return (
    <>
      {children}
      {open && renderDrawerContent()}
    </>
  );
}
