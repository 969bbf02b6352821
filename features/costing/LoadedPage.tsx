import type { ReactNode } from 'react';
import type { ServerRecord } from '#/core/api/useServerRecord';
import { Screen } from '#/ui/page/Screen';
import { Loaded } from '#/ui/page/states';

type Props<Reply> = {
  from: ServerRecord<Reply>;
  /** What stands above and below the spinner, or the reason why there is no record. */
  meanwhile: { top?: ReactNode; footer?: ReactNode };
  /** Draws the whole `Screen`. */
  children: (reply: Reply) => ReactNode;
};

/** `Loaded` for a page of which something works without the record: a download, or the way on for a reader. */
export function LoadedPage<Reply>({ from, meanwhile, children }: Props<Reply>) {
  const loaded = <Loaded from={from}>{children}</Loaded>;
  if (from.reply !== undefined) return loaded;
  return (
    <Screen footer={meanwhile.footer}>
      {meanwhile.top}
      {loaded}
    </Screen>
  );
}
