import { useEffectEvent, useLayoutEffect } from 'react';
import type { ChangeableRecord } from './useServerRecord';

/** Acts on each reply of a record, also on one that equals the last: to fill a form anew, or to show its `msg`. */
export function useOnReply<Reply>({ reply, receivedAt }: ChangeableRecord<Reply>, act: (reply: Reply) => void) {
  const onReply = useEffectEvent(act);
  useLayoutEffect(() => {
    if (receivedAt && reply !== undefined) onReply(reply);
  }, [reply, receivedAt]);
}
