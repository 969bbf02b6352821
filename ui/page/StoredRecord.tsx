import { type ReactNode, useState } from 'react';
import { SOMETHING_WENT_WRONG } from '#/core/api/tell';
import type { ServerRecord } from '#/core/api/useServerRecord';
import { Loaded, TryAgain } from './states';

type Props<Stored> = {
  from: ServerRecord<unknown>;
  /** Where the reply holds the record. */
  record: Stored | null | undefined;
  children: (opened: Stored) => ReactNode;
};

/** The server has null, "", [] and {} for a record that it doesn't bring. */
export const isRecord = <Stored extends object>(record: Stored | null | undefined): record is Stored =>
  Object.keys(record || {}).length > 0;

/** Hands a form the record as it first came. An "ok" without a record opens no form: it would save blanks over it. */
export function StoredRecord<Stored extends object>({ from, record, children }: Props<Stored>) {
  const [opened, setOpened] = useState<Stored>();
  if (!opened && isRecord(record)) setOpened(record);
  return (
    <Loaded from={from}>
      {() => (opened ? children(opened) : <TryAgain problem={SOMETHING_WENT_WRONG} onPress={from.reload} />)}
    </Loaded>
  );
}
